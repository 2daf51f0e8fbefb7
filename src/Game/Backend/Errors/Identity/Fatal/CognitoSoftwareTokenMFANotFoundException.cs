namespace Dunetrekka.Game;

sealed class CognitoSoftwareTokenMFANotFoundException(string message) : CognitoFatalException(message);
