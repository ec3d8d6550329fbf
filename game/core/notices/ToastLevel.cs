namespace Corvane3;

public enum ToastLevel { Info, Warning, Problem }
