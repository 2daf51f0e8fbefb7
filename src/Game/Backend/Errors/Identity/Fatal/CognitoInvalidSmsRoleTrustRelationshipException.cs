namespace Dunetrekka.Game;

sealed class CognitoInvalidSmsRoleTrustRelationshipException(string message) : CognitoFatalException(message);
