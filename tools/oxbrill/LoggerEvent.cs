namespace Oxbrill;

public enum LoggerEvent { Verbose, Debug, Info, Warning, Error }
