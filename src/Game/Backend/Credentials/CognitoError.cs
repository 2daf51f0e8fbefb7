namespace Dunetrekka.Game;

/// <summary>How the identity service and the user pool refuse.</summary>
sealed record CognitoError(string? __type, string? message)
{
    /// <summary>The exception that an error stands for; null for a type that isn't known.</summary>
    public Exception? ToException() => (__type, message) switch
    {
        (_, null or "") => null,
        ("ExternalServiceException", _) => new CognitoExternalServiceException(message),
        ("InternalErrorException", _) => new CognitoInternalErrorException(message),
        ("InvalidParameterException", _) => new CognitoInvalidParameterException(message),
        ("LimitExceededException", _) => new CognitoLimitExceededException(message),
        ("NotAuthorizedException", _) => new CognitoNotAuthorizedException(message),
        ("ResourceConflictException", _) => new CognitoResourceConflictException(message),
        ("ResourceNotFoundException", _) => new CognitoResourceNotFoundException(message),
        ("TooManyRequestsException", _) => new CognitoTooManyRequestsException(message),
        ("InvalidLambdaResponseException", _) => new CognitoInvalidLambdaResponseException(message),
        ("InvalidUserPoolConfigurationException", _) => new CognitoInvalidUserPoolConfigurationException(message),
        ("PasswordResetRequiredException", _) => new CognitoPasswordResetRequiredException(message),
        ("UnexpectedLambdaException", _) => new CognitoUnexpectedLambdaException(message),
        ("UserLambdaValidationException", _) => new CognitoUserLambdaValidationException(message),
        ("UserNotConfirmedException", _) => new CognitoUserNotConfirmedException(message),
        ("UserNotFoundException", _) => new CognitoUserNotFoundException(message),
        ("AliasExistsException", _) => new CognitoAliasExistsException(message),
        ("CodeMismatchException", _) => new CognitoCodeMismatchException(message),
        ("ExpiredCodeException", _) => new CognitoExpiredCodeException(message),
        ("InvalidPasswordException", _) => new CognitoInvalidPasswordException(message),
        ("InvalidSmsRoleAccessPolicyException", _) => new CognitoInvalidSmsRoleAccessPolicyException(message),
        ("InvalidSmsRoleTrustRelationshipException", _) => new CognitoInvalidSmsRoleTrustRelationshipException(message),
        ("MFAMethodNotFoundException", _) => new CognitoMFAMethodNotFoundException(message),
        ("SoftwareTokenMFANotFoundException", _) => new CognitoSoftwareTokenMFANotFoundException(message),
        ("InvalidIdentityPoolConfigurationException", _) => new CognitoInvalidIdentityPoolConfigurationException(message),
        _ => null,
    };
}
