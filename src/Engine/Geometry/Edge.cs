namespace Dunetrekka.Engine;

public enum Edge { Left, Top, Right, Bottom }
