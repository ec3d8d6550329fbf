using Corvane3.Tools.Content;
using Kestrel.Characters;
using Kestrel.Services;

namespace Corvane3.Tools.Lab;

/// <summary>Measures the scoring bot on the deck of each character that plays with it.</summary>
public sealed class BrainsCommand : ILabCommand
{
    public string Name => "brains";

    public string Help => "[ID...] [--count N] [--threads N]  wins of Smart against Lucky, with its brain against without, and hard against easy";

    public int Run(LabArguments arguments)
    {
        var copy = Directory.CreateTempSubdirectory("glyphmoor-brains-").FullName;
        try
        {
            var source = LabData.FolderOf(arguments);
            foreach (var file in Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories))
                SafeFile.WriteBytes(Path.Combine(copy, Path.GetRelativePath(source, file)), File.ReadAllBytes(file));
            using var data = LabData.Open(new LabArguments(["--data", copy]));
            return Measure(arguments);
        }
        finally
        {
            Directory.Delete(copy, recursive: true);
        }
    }

    private static SharedBrain Brain => new(File.ReadAllText(Path.Combine(Places.Content, "brain.json")));

    private static int Measure(LabArguments arguments)
    {
        LabData.LoadOpponents();
        var characters = CharacterRegistry.All().Where(one => one.brain.executor == "Smart").ToList();
        if (arguments.Words.Count > 0) characters = [.. arguments.Words.Select(Find)];
        var isClean = true;
        Console.WriteLine($"{"",-36}  no brain : Lucky  brain : none  hard : normal  hard : easy");
        foreach (var character in characters)
        {
            var (hard, plain) = (CopyOf(character, "hard"), CopyOf(character, "hard", hasBrain: false));
            Console.WriteLine($"{character.decks[0].path,-36}{Wins(plain, plain with { Executor = "Lucky" }),18:P0}{Wins(hard, plain),14:P0}"
                + $"{Wins(hard, CopyOf(character, "normal")),15:P0}{Wins(hard, CopyOf(character, CharacterWriter.Easy)),13:P0}");
        }
        return isClean ? 0 : 1;

        Character Find(string id) => characters.Find(one => one.id == id) ?? throw new LabUsageException($"Smart plays no character called {id}");

        double Wins(Contestant first, Contestant second)
        {
            var count = arguments.Number("count", 200);
            using var table = new DuelTable([first, second]);
            LabData.Quietly(() => Parallel.For(1, count + 1, arguments.Threads(), seed => table.Play(seed)));
            if (!table.Tally.IsClean) Console.WriteLine(table.Tally.Summary(TimeSpan.Zero));
            isClean &= table.Tally.IsClean;
            return table.Tally.WinsOf(0) / (double)count;
        }
    }

    /// <summary>The character's deck under another name, owned by the same character at another difficulty.</summary>
    private static Contestant CopyOf(Character character, string difficulty, bool hasBrain = true)
    {
        var folder = DataFolder.Current;
        var (path, name) = (character.decks[0].path!, $"{character.id}-{difficulty}{(hasBrain ? "" : "-plain")}");
        File.Copy(folder.PathOf(DeckStore.DeckPath("", path)), folder.PathOf(DeckStore.DeckPath("", name)));

        var home = folder.PathOf($"{CharacterRegistry.Root}/{name}/");
        var own = (character.brain.knobs ?? []).Except(CharacterWriter.HandicapOf(character.brain.difficulty ?? ""));
        var knobs = own.Concat(CharacterWriter.HandicapOf(difficulty)).Concat(CharacterRegistry.GroupKnobs(path)).DistinctBy(knob => knob.Key);
        var brain = new BrainConfig { difficulty = difficulty, knobs = knobs.ToDictionary() };
        Json.SaveToFile(home + CharacterRegistry.FileName, new Character { id = name, name = name, decks = [new DeckRef { path = name }], brain = brain });
        if (hasBrain) Json.SaveToFile(home + "brain.json", Brain.For(new Contestant("Smart", name).Codes(), difficulty));
        CharacterRegistry.LoadFromDisk(null);
        return new Contestant("Smart", name);
    }
}
