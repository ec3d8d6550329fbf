namespace Corvane3.Tools.Lab;

/// <summary>Tells where the game takes a data file from.</summary>
public sealed class FindCommand : ILabCommand
{
    public string Name => "find";

    public string Help => $"PATH {LabData.Option}  names the loose file or the archive that serves a path";

    public int Run(LabArguments arguments)
    {
        var path = arguments.Word(0);
        using var data = LabData.Open(arguments);
        var files = DataFolder.Current.GameData.Files;
        var (loose, archive) = (files.LooseFileOf(path), files.ArchiveOf(path));
        if (loose != null) Console.WriteLine($"the file {loose}" + (archive == null ? "" : $" (hides the one in {archive})"));
        else if (archive != null) Console.WriteLine($"the archive {archive}");
        else if (File.Exists(DataFolder.Current.PathOf(path))) Console.WriteLine($"the file {path}, which no pack can replace");
        else
        {
            Console.WriteLine("nobody has it");
            return 1;
        }
        return 0;
    }
}
