using Corvane3;

namespace Auton;

/// <content>What all seats use.</content>
public static partial class Program
{
    /// <summary>The random numbers of the seat whose code is running.</summary>
    public static Random Rand => SeatRandom.Current;

    /// <summary>Opens a deck or dialog file of the AI: near the program first, then in "Data/Auton", and last among the player's own decks.</summary>
    public static Stream ReadFile(string directory, string filename, string extension)
    {
        var file = $"{filename}.{extension}";
        string[] candidates =
        [
            $"{directory}/{file}", filename, $"../{filename}", $"../deck/{filename}", $"../{file}", $"../deck/{file}",
            $"Data/Auton/{directory}/{file}", $"Deck/{file}",
        ];
        var paths = candidates.Select(DataFolder.Current.PathOf).ToList();
        return File.OpenRead(paths.Find(File.Exists) ?? paths[^1]);
    }
}
