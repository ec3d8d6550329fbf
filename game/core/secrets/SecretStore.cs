using System.Text.Json;

namespace Corvane3;

/// <summary>The secrets of one data folder. See <see cref="Secrets"/>.</summary>
public sealed class SecretStore(DataFolder folder)
{
    private readonly Lock gate = new();

    private string FilePath => folder.PathOf("Data/Secrets.json");

    public void Store(string name, string secret) => Change(all => all[name] = folder.Seal.Seal(secret));

    public string? Read(string name)
    {
        lock (gate) return ReadAll().TryGetValue(name, out var text) ? folder.Seal.Open(text) : null;
    }

    public void Clear(string name)
    {
        lock (gate) if (!ReadAll().ContainsKey(name)) return;
        Change(all => all.Remove(name));
    }

    private void Change(Action<SortedDictionary<string, string>> change)
    {
        Exception failure;
        lock (gate)
        {
            try
            {
                var all = ReadAll();
                change(all);
                Json.SaveToFile(FilePath, all);
                return;
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { failure = problem; }
        }
        folder.ReportNoAccess(FilePath, failure);
    }

    private SortedDictionary<string, string> ReadAll()
    {
        if (!File.Exists(FilePath)) return [];
        try { return Json.Read<SortedDictionary<string, string>>(Json.TextOf(FilePath)); }
        catch (JsonException)
        {
            Json.KeepCopy(FilePath);
            return [];
        }
    }
}
