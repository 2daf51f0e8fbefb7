namespace Dunetrekka.Game;

sealed class CognitoUserLambdaValidationException(string message) : CognitoFatalException(message);
