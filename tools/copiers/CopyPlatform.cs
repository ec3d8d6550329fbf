namespace Corvane3.Tools.Copiers;

public enum CopyPlatform { StandaloneWindows64, Android, iOS, Switch }
