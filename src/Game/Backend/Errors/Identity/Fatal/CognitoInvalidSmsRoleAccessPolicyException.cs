namespace Dunetrekka.Game;

sealed class CognitoInvalidSmsRoleAccessPolicyException(string message) : CognitoFatalException(message);
