namespace Dunetrekka.Game;

sealed class CognitoInvalidUserPoolConfigurationException(string message) : CognitoTemporaryException(message);
