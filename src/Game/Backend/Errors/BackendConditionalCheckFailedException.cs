namespace Dunetrekka.Game;

public class BackendConditionalCheckFailedException() : Exception("ConditionalCheckFailedException");
