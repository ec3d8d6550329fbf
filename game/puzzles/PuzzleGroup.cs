using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Puzzles;

/// <summary>The puzzle folder itself, or one of its subfolders.</summary>
/// <param name="pathPrefix">Empty, or the subfolder's name followed by "/".</param>
public sealed record PuzzleGroup(string pathPrefix)
{
    public const string CardEffect = "CardEffect/", FinalAttack = "FinalAttack/", SpecialWin = "SpecialWin/", Test = "Test/";

    public static PuzzleGroup Root { get; } = new("");

    /// <summary>Its puzzles teach the rules, and are called lessons.</summary>
    public bool HasLessons => this == Root;

    public string Name => pathPrefix switch
    {
        "" => Loc.Text("Lessons"),
        CardEffect => Loc.Text("Card Effects in Action"),
        FinalAttack => Loc.Text("Final Blows in Action"),
        SpecialWin => Loc.Text("Special Victory Previews"),
        Test => Loc.Text("Card Tests"),
        _ => pathPrefix.TrimEnd('/'),
    };

    /// <summary>Returns the title of a puzzle. In the effect groups a file is named by a card's code, and its title is that card's name.</summary>
    public string TitleOf(string fileName) =>
        pathPrefix is CardEffect or FinalAttack or SpecialWin && int.TryParse(string.Concat(fileName.TakeWhile(char.IsAsciiDigit)), out var code)
        && CardsManager.Find(code) is { Name: { } card } ? card : Loc.Text(fileName);
}
