namespace Dunetrekka.Game;

sealed class CognitoInvalidIdentityPoolConfigurationException(string message) : CognitoFatalException(message);
