using System.Text.Json.Serialization.Metadata;
using Corvane3.Data;
using Corvane3.UI;
using Kestrel.Sandbox;
using Kestrel.Tournament;

namespace Corvane3.Tests.Client;

/// <summary>
/// The files of players have the names of these members, also of private ones. Under another name the game would find nothing, and save that.
/// </summary>
public sealed class StoredNameTests
{
    private static readonly string Known = Path.Combine(Repository.Root, "tests/client/stored-names.txt");

    private static readonly string Now = Path.Combine(Repository.Root, "build/stored-names.txt");

    private static readonly Type[] Stored =
    [
        typeof(TournamentStore.Save), typeof(RarityCards), typeof(SandboxScenario), typeof(SandboxZone), typeof(SettingData), typeof(SpecialCardLists),
        typeof(FileGroupConfig), typeof(CardRenderer.CardStyle),
        Inside(typeof(CloudMemory), "Account"), Inside(typeof(SandboxDraft), "Kept"), Inside(typeof(UnsavedWork), "Kept"), Inside(typeof(DeckDraft), "Kept"),
    ];

    [Fact]
    public void What_players_have_stored_keeps_its_names()
    {
        var names = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var type in Stored) Collect(type, names);
        File.WriteAllLines(Now, names);
        var known = File.ReadAllLines(Known);
        Assert.Empty(known.Except(names)); // these would be lost
        Assert.True(names.SetEquals(known), "There are new names: copy build/stored-names.txt to tests/client.");
    }

    private static Type Inside(Type type, string name) => type.GetNestedType(name, System.Reflection.BindingFlags.NonPublic)!;

    private static void Collect(Type type, SortedSet<string> names)
    {
        if (type.IsEnum) names.UnionWith(Enum.GetNames(type).Select(name => $"{type.Name}.{name} = {Convert.ToInt64(Enum.Parse(type, name))}"));
        var info = new DefaultJsonTypeInfoResolver().GetTypeInfo(type, Json.Options);
        if (info.ElementType is { } element) Collect(element, names);
        foreach (var member in info.Properties)
            if (names.Add($"{type.DeclaringType?.Name}{type.Name}.{member.Name}")) Collect(member.PropertyType, names);
    }
}
