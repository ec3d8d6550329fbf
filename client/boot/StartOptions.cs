namespace Corvane3.Client;

/// <summary>
/// The words behind the program's name that concern its surroundings: --data FOLDER is where the player's files lie,
/// --picture FILE keeps the newest picture in a file, --frames N ends the game after so many frames.
/// </summary>
internal sealed record StartOptions(string DataFolder, string? Picture, int? Frames)
{
    private const string DataVariable = "GLYPHMOOR_DATA";

    public static StartOptions Read(string[] args)
    {
        string? Option(string name) => args.SkipWhile(word => word != name).Skip(1).FirstOrDefault();

        var folder = Option("--data") ?? Environment.GetEnvironmentVariable(DataVariable);
        return new StartOptions(
            Path.GetFullPath(string.IsNullOrEmpty(folder) ? UsualFolder() : folder),
            Option("--picture") is { } picture ? Path.GetFullPath(picture) : null,
            int.TryParse(Option("--frames"), out var frames) ? frames : null);
    }

    /// <summary>The user's place for data; on a system without one, a folder in the home directory.</summary>
    private static string UsualFolder()
    {
        var place = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(place.Length > 0 ? place : Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), "Glyphmoor");
    }
}
