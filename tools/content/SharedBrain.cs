using System.Globalization;
using System.Text.Json.Nodes;

namespace Corvane3.Tools.Content;

/// <summary>The rules for the scoring bot that content/brain.json has for all cards.</summary>
internal sealed class SharedBrain(string text)
{
    /// <summary>The rows for these cards, and the combos that need no other.</summary>
    public JsonObject For(HashSet<int> codes)
    {
        var rules = text == "" ? [] : Json.Parse(text);
        foreach (var table in new[] { rules["priorities"], rules["effects"], rules["responses"]?["chain"] }.OfType<JsonObject>())
            foreach (var (code, _) in table.Where(row => !codes.Contains(int.Parse(row.Key, CultureInfo.InvariantCulture))).ToList()) table.Remove(code);
        foreach (var list in new[] { rules["keep"], rules["never"] }.OfType<JsonArray>()) list.RemoveAll(code => !codes.Contains((int)code!));
        rules["combos"]?.AsArray().RemoveAll(combo => combo!["steps"]!.AsArray().Any(step => !codes.Contains((int)step!["card"]!)));
        return rules;
    }
}
