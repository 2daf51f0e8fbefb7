namespace Dunetrekka.Game;

sealed class CognitoUserNotConfirmedException(string message) : CognitoFatalException(message);
