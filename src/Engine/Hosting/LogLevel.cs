namespace Dunetrekka.Engine;

public enum LogLevel { Info, Warning, Error }
