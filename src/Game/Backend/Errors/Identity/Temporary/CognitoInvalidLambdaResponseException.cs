namespace Dunetrekka.Game;

sealed class CognitoInvalidLambdaResponseException(string message) : CognitoTemporaryException(message);
