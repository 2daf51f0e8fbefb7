namespace Dunetrekka.Game;

public class BackendInvalidSignatureExceptionTime() : Exception("BackendInvalidSignatureExceptionTime");
