namespace Dunetrekka.Game;

sealed class CognitoCodeMismatchException(string message) : CognitoFatalException(message);
