namespace Dunetrekka.Game;

public class CognitoFatalException(string message) : Exception(message);

sealed class CognitoAliasExistsException(string message) : CognitoFatalException(message);
sealed class CognitoCodeMismatchException(string message) : CognitoFatalException(message);
sealed class CognitoExpiredCodeException(string message) : CognitoFatalException(message);
sealed class CognitoInternalErrorException(string message) : CognitoFatalException(message);
sealed class CognitoInvalidIdentityPoolConfigurationException(string message) : CognitoFatalException(message);
sealed class CognitoInvalidParameterException(string message) : CognitoFatalException(message);
sealed class CognitoInvalidPasswordException(string message) : CognitoFatalException(message);
sealed class CognitoInvalidSmsRoleAccessPolicyException(string message) : CognitoFatalException(message);
sealed class CognitoInvalidSmsRoleTrustRelationshipException(string message) : CognitoFatalException(message);
sealed class CognitoMFAMethodNotFoundException(string message) : CognitoFatalException(message);
sealed class CognitoNotAuthorizedException(string message) : CognitoFatalException(message);
sealed class CognitoResourceConflictException(string message) : CognitoFatalException(message);
sealed class CognitoResourceNotFoundException(string message) : CognitoFatalException(message);
sealed class CognitoSoftwareTokenMFANotFoundException(string message) : CognitoFatalException(message);
sealed class CognitoUserLambdaValidationException(string message) : CognitoFatalException(message);
sealed class CognitoUserNotConfirmedException(string message) : CognitoFatalException(message);
sealed class CognitoUserNotFoundException(string message) : CognitoFatalException(message);

public class CognitoTemporaryException(string message) : Exception(message);

sealed class CognitoExternalServiceException(string message) : CognitoTemporaryException(message);
sealed class CognitoInvalidLambdaResponseException(string message) : CognitoTemporaryException(message);
sealed class CognitoInvalidUserPoolConfigurationException(string message) : CognitoTemporaryException(message);
sealed class CognitoLimitExceededException(string message) : CognitoTemporaryException(message);
sealed class CognitoPasswordResetRequiredException(string message) : CognitoTemporaryException(message);
sealed class CognitoTooManyRequestsException(string message) : CognitoTemporaryException(message);
sealed class CognitoUnexpectedLambdaException(string message) : CognitoTemporaryException(message);
