using Corvane3.Data;

namespace Corvane3.UI;

/// <summary>The pages for players who make cards, which lie in the data folder.</summary>
internal static class CardGuide
{
    private const string Page = "Make Your Own Cards/Make Your Own Cards";

    public static void Open()
    {
        var folder = DataFolder.Current;
        var path = folder.PathOf($"{Page}{(Language.UseChinese() ? ".zh-CN" : "")}.html");
        if (!File.Exists(path)) new PackagedArchives(folder).Restore(path); // the player may have cleared it away
        var place = Path.GetFullPath(path);
        if (!File.Exists(path) || !Program.instance.Desktop.OpenFile(place)) Notify.Warn(Loc.Text("The guide can't be opened. It lies here: [?]", place));
    }
}
