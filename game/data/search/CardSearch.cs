using Corvane3;

namespace Kestrel.Services;

/// <summary>Whether a search also looks into the texts of cards.</summary>
public static class CardSearch
{
    public const bool DefaultNameOnly = false;

    public static bool NameOnly
    {
        get => DataFolder.Current.GameData.Finder.NameOnly;
        set => DataFolder.Current.GameData.Finder.NameOnly = value;
    }

    public static void Toggle() => NameOnly = !NameOnly;

    public static void Reset() => NameOnly = DefaultNameOnly;

    public static string ModeLabel() => NameOnly ? Loc.Text("Name") : Loc.Text("Full text");
}
