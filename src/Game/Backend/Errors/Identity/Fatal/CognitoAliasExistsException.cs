namespace Dunetrekka.Game;

sealed class CognitoAliasExistsException(string message) : CognitoFatalException(message);
