using Oxbrill;

namespace Corvane3.Tools.Copiers;

/// <summary>Copies the Japanese voice bundles of the second edition into "VoiceAB/".</summary>
public sealed class BrightreachRobber(BundleStore store, string workingPlace, ICopyReport report) : BundleCopier(store, workingPlace, report)
{
    public const string DefaultDestination = "Sound/";

    protected override string FinalHint => "Copy done. ";

    protected override IReadOnlyList<string> DependenciesOf(string bundle) => [];

    protected override void CopyBundle(AssetbundleInfo entry)
    {
        if (entry.name.Contains("ja-jp") && entry.name.EndsWith(".wav", StringComparison.Ordinal))
            CopyFile(entry.path, Path.Combine(Destination, "VoiceAB", ImportHelper.PlainName(entry.path)), replace: true);
    }
}
