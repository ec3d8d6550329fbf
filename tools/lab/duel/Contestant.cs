using Auton;
using Auton.Game.AI;
using Corvane3.Data;

namespace Corvane3.Tools.Lab;

/// <summary>Who plays: an executor by its name, with its own deck or, behind a colon, with another list.</summary>
internal sealed record Contestant(string Executor, string? DeckFile)
{
    public static Contestant Parse(string text)
    {
        var (executor, file) = text.Split(':', 2) is [var name, var list] ? (name, list) : (text, null);
        if (!DecksManager.Names.Contains(executor))
            throw new LabUsageException($"no AI plays \"{executor}\"; there are {string.Join(", ", DecksManager.Names.Order())}");
        if (file is not null && !File.Exists(DataFolder.Current.PathOf($"Data/Auton/Decks/{file}.zdk")))
            throw new LabUsageException($"there is no deck {file} in Data/Auton/Decks");
        return new Contestant(executor, file);
    }

    public AutonInfo Sit(int seed) => new() { Name = Executor, Deck = Executor, DeckFile = DeckFile, Seed = seed };

    public override string ToString() => DeckFile is null ? Executor : $"{Executor} with {DeckFile}";
}
