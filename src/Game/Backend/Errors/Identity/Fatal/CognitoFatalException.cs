namespace Dunetrekka.Game;

public class CognitoFatalException(string message) : Exception(message);
