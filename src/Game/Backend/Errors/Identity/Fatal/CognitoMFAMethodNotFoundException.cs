namespace Dunetrekka.Game;

sealed class CognitoMFAMethodNotFoundException(string message) : CognitoFatalException(message);
