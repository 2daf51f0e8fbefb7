namespace Dunetrekka.Game;

public class BackendNetworkErrorException(string message = "NetworkError") : Exception(message);
