using System.Globalization;
using Oxbrill;

namespace Corvane3.Tools.Copiers;

/// <summary>Copies the edition's bundles into a platform folder, sorted by kind and named after their assets.</summary>
public sealed partial class AssetBundleRobber(BundleStore store, string destination, CopyPlatform platform, Func<int, int> cardCode, ICopyReport report)
    : BundleCopier(store, destination, report)
{
    protected override string FinalHint => "Copy Complete.";

    public static string DefaultDestination(CopyPlatform platform) => $"Platforms/{platform}/Robber/";

    /// <summary>Copies one logged bundle with its dependencies into a folder of its name. A file that is there already is an error.</summary>
    public void Copy(string path)
    {
        var entry = Initialize().Find(entry => entry.path == path) ?? throw new FileNotFoundException($"{path} is not in the copy log.");
        foreach (var bundle in entry.dependencies.Prepend(path).Distinct())
        {
            var target = Path.Combine(Destination, Plain(path), Plain(bundle));
            if (File.Exists(target)) throw new IOException($"{target} already exists.");
            CopyFile(bundle, target, replace: false);
        }
        Report.Info(path + ": Copy Done!");
    }

    protected override IReadOnlyList<string> DependenciesOf(string bundle) => Store.GetDependencies(bundle);

    protected override void CopyBundle(AssetbundleInfo entry)
    {
        var type = GetAssetType(entry.name);
        if (type == AssetType.None || IsPassedOver(type, entry.name)) return;

        var target = Path.Combine(Destination, TargetOf(type, entry.name));
        var isFolder = type is AssetType.Card or AssetType.MonsterCutin or AssetType.SpecialWin or AssetType.Wallpaper or AssetType.Background
            || (type == AssetType.Mate && entry.dependencies.Count > 0);
        if (isFolder) CopyWithDependencies(type, entry, target);
        else CopyFile(entry.path, target, replace: type is >= AssetType.BGM and <= AssetType.SE_SYS);
    }

    private bool IsPassedOver(AssetType type, string name) => platform == CopyPlatform.StandaloneWindows64
        ? type is AssetType.MonsterCutin or AssetType.SpecialWin && name.Contains(SD)
        : AssetIsWindowsOnly(type);

    private void CopyWithDependencies(AssetType type, AssetbundleInfo entry, string folder)
    {
        var bundle = entry.path;
        var own = Path.Combine(folder, Plain(bundle));
        if (type == AssetType.Background && File.Exists(own)) Report.Error($"Background File {bundle} already exist.");
        else CopyFile(bundle, own, replace: true);

        foreach (var needed in entry.dependencies)
        {
            if (Store.GetFullPath(needed) != null) CopyFile(needed, Path.Combine(folder, needed), replace: type is AssetType.Wallpaper or AssetType.Background);
            else if (type is AssetType.Mate or AssetType.Wallpaper) Report.Info(Loc.Text("Not found: {0} needs {1}", bundle, needed));
            else Report.Error(Loc.Text(type == AssetType.Background ? "Not found: {0} needs {1}" : "Not found: {0} needs {1}@ui", bundle, needed));
        }
    }

    private string GetZdkID(string id) => cardCode(int.Parse(id, CultureInfo.InvariantCulture)).ToString(CultureInfo.InvariantCulture);

    private static string Plain(string name) => ImportHelper.PlainName(name);
}
