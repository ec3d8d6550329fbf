/*
 * Looks one text up in English and then in Chinese, inside a data folder that is current while the
 * command runs. For each language the table is put in place and the language set before the
 * strings are initialized, and only then is the text asked for.
 */
namespace Corvane3.Tools.Lab;

/// <summary>Shows a text of the game in both of its languages. An empty folder becomes a data folder.</summary>
public sealed class TextCommand : ILabCommand
{
    private const string Usual = "The game will close. Do you want to leave?";

    public string Name => "text";

    public string Help => $"[TEXT] {LabData.Option}  prints a text in English and Chinese";

    public int Run(LabArguments arguments)
    {
        using var visit = new DataFolder(LabData.FolderOf(arguments, needsCards: false)).Enter();
        Config.Initialize();
        foreach (var language in new[] { Language.English, Language.SimplifiedChinese })
        {
            BringTable(language);
            Language.SetConfig(language);
            InterString.Initialize();
            Console.WriteLine($"{language}  {Loc.Text(arguments.Words.Count > 0 ? arguments.Word(0) : Usual)}");
        }
        return 0;
    }

    private static void BringTable(string language)
    {
        var path = $"Data/locales/{language}/translation.conf";
        var target = DataFolder.Current.PathOf(path);
        // A table that is already in the folder stays as it is.
        if (!File.Exists(target)) SafeFile.WriteBytes(target, File.ReadAllBytes(Path.Combine(Places.Content, "data", path)));
    }
}
