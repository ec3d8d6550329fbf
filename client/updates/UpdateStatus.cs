namespace Corvane3;

public enum UpdateStatus { Idle, Checking, Downloading, Verifying, HandingOff, Failed }
