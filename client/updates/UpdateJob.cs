namespace Corvane3;

/// <summary>What the update helper has to do once this program has ended. It is handed over as a JSON file.</summary>
public sealed record UpdateJob(
    string zipPath, string installDir, string launchExe, int waitPid, string targetVersion, string packageKind, string logPath, List<string> deletions);
