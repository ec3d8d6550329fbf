using System.Text.Json;
using Corvane3;
using Corvane3.Data;

namespace Kestrel.Characters;

/// <summary>Reads the character folders below a root. Touches no shared state, so any thread may scan.</summary>
internal static class CharacterFiles
{
    private static readonly JsonSerializerOptions Options = new(Json.Options) { Converters = { new LenientStringConverter() } };

    /// <summary>A broken file costs only its character. Never throws for what is on the disk.</summary>
    public static (List<Character> Found, List<string> Problems) Scan(string root)
    {
        var (found, problems) = (new List<Character>(), new List<string>());
        foreach (var folder in FoldersIn(root, problems))
        {
            var file = $"{folder}/{CharacterRegistry.FileName}";
            if (Path.GetFileName(folder).StartsWith('_')) continue;
            if (!File.Exists(file))
            {
                if (File.Exists(file + DataPath.HiddenEnding)) problems.Add($"{file}{DataPath.HiddenEnding}: its name has to end in '.json'");
                continue;
            }
            try { found.Add(Read(file, folder, problem => problems.Add($"{file}: {problem}"))); }
            catch (Exception failure) when (IsUnreadable(failure)) { problems.Add($"{file}: {failure.Message}"); }
        }
        return (found, problems);
    }

    public static bool IsUnreadable(Exception failure) => failure is JsonException or IOException or UnauthorizedAccessException or ArgumentException;

    private static List<string> FoldersIn(string root, List<string> problems)
    {
        try
        {
            return Directory.Exists(root)
                ? [.. Directory.GetDirectories(root).Select(DataPath.Normalize).Order(DataPath.Comparer).ThenBy(path => path, StringComparer.Ordinal)]
                : [];
        }
        catch (Exception failure) when (IsUnreadable(failure))
        {
            problems.Add($"{root}: {failure.Message}");
            return [];
        }
    }

    private static Character Read(string file, string folder, Action<string> report)
    {
        var text = DataFile.ReadText(file);
        var character = (string.IsNullOrWhiteSpace(text) ? null : JsonSerializer.Deserialize<Character>(text, Options))
            ?? throw new JsonException("file is empty");
        var id = Path.GetFileName(folder);
        if (!string.IsNullOrEmpty(character.id) && !DataPath.Comparer.Equals(character.id, id))
            report($"id '{character.id}' differs from folder '{id}'; using the folder name");
        (character.id, character.directory) = (id, folder);
        FillDefaults(character);
        DropOutsidePaths(character, report);
        return character;
    }

    /// <summary>Fills in what the file leaves out or has as null.</summary>
    private static void FillDefaults(Character character)
    {
        if (string.IsNullOrEmpty(character.name)) character.name = character.id;
        character.decks ??= [];
        character.decks.RemoveAll(deck => string.IsNullOrWhiteSpace(deck?.path));
        character.brain ??= new BrainConfig();
        if (string.IsNullOrEmpty(character.brain.executor)) character.brain.executor = BrainConfig.DefaultExecutor;
        character.brain.knobs ??= [];
        character.lines ??= [];
        character.voice ??= [];
    }

    /// <summary>Removes paths that leave the character's folder: players share such folders, which must not make the game read other files.</summary>
    private static void DropOutsidePaths(Character character, Action<string> report)
    {
        character.portrait = Inside("portrait", character.portrait, Character.AddressPrefix);
        character.avatar = Inside("avatar", character.avatar, Character.AddressPrefix);
        foreach (var brain in character.decks.Select(deck => deck.brain).Append(character.brain).OfType<BrainConfig>())
            brain.rules = Inside("rules", brain.rules);
        character.voiceIds.RemoveAll(id => Inside("voiceId", id) is null);

        string? Inside(string property, string? reference, string allowedPrefix = "")
        {
            if (reference is null) return null;
            var path = reference.StartsWith(allowedPrefix, StringComparison.Ordinal) ? reference[allowedPrefix.Length..] : reference;
            if (!LeavesFolder(DataPath.Normalize(path.Trim()))) return reference;
            report($"{property} '{reference}' leaves its folder; ignored");
            return null;
        }
    }

    private static bool LeavesFolder(string path) => path.StartsWith('/') || path.Contains(':') || path.Split('/').Any(part => part.TrimEnd() == "..");
}
