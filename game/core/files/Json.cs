using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>Reads JSON the way people write it (notes, a comma too many, numbers in quotes), and writes it for people.</summary>
public static class Json
{
    public static readonly JsonSerializerOptions Options = new()
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        IncludeFields = true,
        WriteIndented = true,
        NewLine = "\r\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private static readonly JsonSerializerOptions CompactOptions = new(Options) { WriteIndented = false };

    private static readonly JsonDocumentOptions ParseOptions = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        AllowDuplicateProperties = false,
    };

    /// <summary>Throws a <see cref="JsonException"/> when the text is no such record.</summary>
    public static T Read<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, Options) ?? throw new JsonException("There is nothing but \"null\".");

    /// <summary>The text as a tree. Throws a <see cref="JsonException"/> when it is no JSON object, or has a member twice.</summary>
    public static JsonObject Parse(string text) =>
        JsonNode.Parse(text, documentOptions: ParseOptions) as JsonObject ?? throw new JsonException("This is no JSON object.");

    /// <summary>Parses an object like <see cref="Parse"/>, but also throws if there is a null where the record has a value.</summary>
    public static JsonObject ParseRecord<T>(string text) where T : new()
    {
        var document = Parse(text);
        RejectNulls(document, DefaultsOf<T>());
        return document;
    }

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>The value as JSON without white space.</summary>
    public static string Compact<T>(T value) => JsonSerializer.Serialize(value, CompactOptions);

    /// <summary>Replaces the file in one step.</summary>
    public static void SaveToFile<T>(string path, T record) => SafeFile.WriteText(path, Write(record));

    /// <summary>
    /// Reads a record. Members that the file lacks are added to it with their defaults.
    /// A missing file is written with the defaults; so is one that cannot be read, after a copy of it was kept.
    /// </summary>
    public static T LoadFromFile<T>(string path) where T : new()
    {
        try
        {
            if (File.Exists(path)) return Load<T>(path);
            var record = new T();
            SaveToFile(path, record);
            return record;
        }
        catch (Exception problem) when (IsUnreadable(problem))
        {
            Log.Warn($"Cannot use {path}: {problem.Message}");
            return StartAnew<T>(path);
        }
    }

    /// <summary>Keeps a copy of an unreadable file that is about to be replaced.</summary>
    public static void KeepCopy(string path)
    {
        if (!File.Exists(path)) return;
        using var unreadable = File.OpenRead(path);
        SafeFile.Write(path + ".bad", unreadable.CopyTo);
    }

    /// <summary>
    /// Reads what the game will write back after changes. Null if there is nothing, or nothing but damage, of which a copy is kept.
    /// </summary>
    /// <param name="closed">Why the file could not be opened. It is there, so it must not be written over.</param>
    public static T? ReadKept<T>(string path, out Exception? closed) where T : class
    {
        closed = null;
        try
        {
            if (!File.Exists(path)) return null;
            var text = TextOf(path);
            try { return Read<T>(text); }
            catch (JsonException damage)
            {
                Log.Error($"{path} cannot be read", damage);
                KeepCopy(path);
            }
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} cannot be read", failure);
            closed = failure;
        }
        return null;
    }

    /// <summary>Waits for other programs that have the file open: what cannot be read is replaced.</summary>
    public static string TextOf(string path)
    {
        var text = "";
        SafeFile.OnceFree(() => text = File.ReadAllText(path));
        return text;
    }

    private static T Load<T>(string path) where T : new()
    {
        var document = ParseRecord<T>(TextOf(path));
        var missing = DefaultsOf<T>().Where(member => !document.ContainsKey(member.Key)).ToList();
        foreach (var (name, value) in missing) document.Add(name, value?.DeepClone());
        var record = document.Deserialize<T>(Options)!;
        if (missing.Count > 0) SafeFile.WriteText(path, document.ToJsonString(Options));
        return record;
    }

    private static JsonObject DefaultsOf<T>() where T : new() => (JsonObject)JsonSerializer.SerializeToNode(new T(), Options)!;

    private static void RejectNulls(JsonObject document, JsonObject defaults)
    {
        foreach (var (name, value) in document)
        {
            var usual = defaults.FirstOrDefault(member => member.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Value;
            if (usual is null) continue;
            if (value is null || (value is JsonArray list && list.Contains(null))) throw new JsonException($"\"{name}\" holds a null.");
            if (value is JsonObject inner && usual is JsonObject innerDefaults) RejectNulls(inner, innerDefaults);
        }
    }

    private static T StartAnew<T>(string path) where T : new()
    {
        var record = new T();
        try
        {
            KeepCopy(path);
            SaveToFile(path, record);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Cannot write {path}: {problem.Message}");
        }
        return record;
    }

    private static bool IsUnreadable(Exception problem) =>
        problem is JsonException or IOException or UnauthorizedAccessException or ArgumentException or InvalidOperationException;
}
