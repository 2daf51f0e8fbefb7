namespace Dunetrekka.Game;

public class CognitoTemporaryException(string message) : Exception(message);
