using Corvane3.Engine;
using Corvane3.Engine.Input;
using Corvane3.Media;
using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>The rows of the About tab. Their texts are files in "content/about".</summary>
internal static class AboutPage
{
    private const string EndMarker = "_END_";

    public static SettingSection[] Sections() =>
    [
        new("",
            Text("Controls", "Keys and Gamepad", centerChinese: false),
            Text("AboutGame", "About the Game", centerChinese: true),
            Text("AboutVersion", "About Versions", centerChinese: false),
            Text("AboutUpdate", "About Updates", centerChinese: true),
            new ActionSetting("UpdateContent", "What's New@ui", "", ShowChanges)),
    ];

    /// <summary>Normalizes line ends, and drops trailing white space and the end marker.</summary>
    public static string GetAboutText(string? text)
    {
        text = (text ?? "").Replace("\r\n", "\n").Replace('\r', '\n').TrimEnd();
        return text.EndsWith(EndMarker, StringComparison.Ordinal) ? text[..^EndMarker.Length].TrimEnd() : text;
    }

    /// <summary>Puts what is printed on the pad in use in the place of "{ButtonSouth}" and the like.</summary>
    public static string NameButtons(string text, PadFamily family) =>
        Enum.GetValues<GamePadButton>().Aggregate(text, (named, button) => named.Replace($"{{{button}}}", PadIcons.NameOf(family, button)));

    /// <summary>A row that shows a file of "content/about".</summary>
    private static ActionSetting Text(string name, string title, bool centerChinese) => new(name, title, "", () => Show(name, title, centerChinese));

    /// <summary>Reads the file at once, so that the popup takes the keys that follow the click.</summary>
    private static void Show(string name, string title, bool centerChinese)
    {
        var isChinese = Language.UseChinese();
        var text = File.ReadAllText(Content.PathOf($"about/{name}{(isChinese ? "" : "_en")}.txt"));
        Program.instance.ui_.ShowText(Loc.Text(title), NameButtons(GetAboutText(text), UserInput.gamepadType),
            isChinese && centerChinese ? PopupTextAlignment.Center : PopupTextAlignment.Left);
    }

    private static void ShowChanges()
    {
        var text = File.ReadAllText(Content.PathOf("UpdateContent.txt"));
        Program.instance.ui_.ShowText(Loc.Text("What's New@ui"), VersionIntroduction.InOneLanguage(text, Language.UseChinese()), PopupTextAlignment.Left);
    }
}
