namespace OrvikClient.Logic;

public class NetworkException(string message, Exception? innerException = null) : Exception(message, innerException);
