namespace Oxbrill;

/// <summary>The letters of an engine version: "f" in 2019.4.31f1.</summary>
public sealed record BuildType(string buildType)
{
    public bool IsAlpha => buildType == "a";
    public bool IsPatch => buildType == "p";
}
