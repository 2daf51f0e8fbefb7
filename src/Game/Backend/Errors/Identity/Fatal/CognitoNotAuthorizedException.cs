namespace Dunetrekka.Game;

sealed class CognitoNotAuthorizedException(string message) : CognitoFatalException(message);
