namespace Dunetrekka.Game;

sealed class CognitoResourceConflictException(string message) : CognitoFatalException(message);
