using System.Text;
using Corvane3.Engine;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>Shows once for each version what is new in it, to those who play in Chinese.</summary>
public static class VersionIntroduction
{
    private const string NOTICE_TEXT = "<#FF0000>This game is free. If you paid for it, please report the seller.</color>";
    private const string Heading = "Corvane3 v";

    public static Option<bool> WasShown => new(Program.Version + "Notified", false);

    public static void Show()
    {
        if (NeedShow()) Load().Forget();
    }

    private static bool NeedShow()
    {
        if (Language.GetConfig() != Language.SimplifiedChinese) return false;
        if (Config.Get(WasShown)) return false;
        Config.Set(WasShown, true);
        return true;
    }

    private static async Task Load()
    {
        var changes = await File.ReadAllTextAsync(Content.PathOf("UpdateContent.txt"));
        var notice = Loc.Text(NOTICE_TEXT).Replace("#FF0000", $"{Program.instance.Library.Theme.Color("attention")}");
        var news = InOneLanguage(GetLatest(changes), isChinese: true);
        Program.instance.ui_.Alert(Loc.Text("What's New"), $"{notice}\n\n{news}", alignLeft: true, hasMarkup: true);
    }

    /// <summary>The change log says everything in two languages, except for the versions. This leaves out the lines in the other one.</summary>
    internal static string InOneLanguage(string content, bool isChinese) => string.Join('\n', content.Split('\n').Where(line =>
        line.Length == 0 || Language.HasChinese(line) == isChinese || line.StartsWith(Heading, StringComparison.Ordinal))).TrimEnd();

    /// <summary>The first section of a change log, each line with its end.</summary>
    internal static string GetLatest(string content)
    {
        var latest = new StringBuilder();
        var headings = 0;
        foreach (var line in content.Replace("\r", "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            if (line.StartsWith(Heading, StringComparison.Ordinal) && ++headings > 1) break;
            latest.Append(line).Append('\n');
        }
        return latest.ToString();
    }
}
