namespace Dunetrekka.Game;

sealed class CognitoUnexpectedLambdaException(string message) : CognitoTemporaryException(message);
