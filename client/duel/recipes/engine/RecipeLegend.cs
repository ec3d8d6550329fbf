using System.Diagnostics;
using System.Text.RegularExpressions;
using Corvane3.Data;

namespace Kestrel.Duel.Recipe;

/// <summary>Puts a slot into words. It reads no logic: it shows made-up monsters to the filter and watches which it accepts.</summary>
public static partial class RecipeLegend
{
    private const int MostSetcodes = 12, HighAttack = 9000, ProbeRace = 0x2, ProbeAttribute = 0x10;
    private static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(0.8);
    private static readonly int[] Levels = [.. Enumerable.Range(1, 12)];
    private static readonly CardType[] ProbeTypes = [CardType.Effect, CardType.Normal, CardType.Ritual, CardType.Fusion, CardType.Synchro, CardType.Pendulum];

    public static Recipe Apply(Recipe recipe, string luaSource)
    {
        var candidates = ScrapeSetcodes(luaSource);
        return recipe with { slots = [.. recipe.slots.Select(slot => Apply(slot, candidates))] };
    }

    /// <summary>The set codes that a script asks for.</summary>
    public static List<long> ScrapeSetcodes(string luaSource) =>
    [
        .. SetcodeLine().Matches(luaSource).SelectMany(line => HexLiteral().Matches(line.Value))
            .Select(literal => Convert.ToInt64(literal.Value, 16)).Where(code => code != 0).Distinct().Take(MostSetcodes),
    ];

    /// <summary>Finds one monster that the filter accepts, then changes one fact of it at a time.</summary>
    public static RecipeSlotFacets DescribeFacets(Predicate<RecipeCardData>? filter, IReadOnlyList<long> setcodeCandidates, bool? tunerHint = null)
    {
        if (filter is null) return new RecipeSlotFacets();
        var watch = Stopwatch.StartNew();
        var found = Seeds(setcodeCandidates, tunerHint).TakeWhile(_ => watch.Elapsed < LongestSearch).FirstOrDefault(Accepts);
        if (found is not { } seed || !Accepts(seed with { Attack = HighAttack })) return new RecipeSlotFacets { custom = true };

        // A kind is named if it is the only one, or if all but Normal Monsters will do.
        CardType[] kinds = [.. ProbeTypes.Where(kind => Accepts(seed with { Kind = kind }))];
        if (kinds is not ([CardType.Effect, ..] or [_])) return new RecipeSlotFacets { custom = true };

        var setcode = seed.Setcode != 0 && !Accepts(seed with { Setcode = 0 }) ? seed.Setcode : 0;
        var mindsTuner = tunerHint is null && !Accepts(seed with { Tuner = !seed.Tuner });
        return new RecipeSlotFacets
        {
            levels = Some(Levels, level => seed with { Level = level }),
            races = Some(ArcanNames.RaceBits, race => seed with { Race = race }).Sum(),
            attributes = Some(ArcanNames.AttributeBits, attribute => seed with { Attribute = attribute }).Sum(),
            setcode = setcode,
            setName = setcode != 0 && SetName(setcode) is { Length: > 0 } name ? name : null,
            cardKind = kinds is [_, CardType.Normal, ..] ? 0 : (int)kinds[0],
            tuner = !mindsTuner ? TunerRole.None : seed.Tuner ? TunerRole.Tuner : TunerRole.NonTuner,
        };

        bool Accepts(ProbeSpec spec) => filter(spec.Card);

        List<int> Some(IReadOnlyList<int> all, Func<int, ProbeSpec> changed) =>
            all.Where(value => Accepts(changed(value))).ToList() is var accepted && accepted.Count < all.Count ? accepted : [];
    }

    public static string Compose(RecipeSlotFacets facets)
    {
        if (facets.custom) return "custom";
        var set = facets.setcode == 0 ? "" : facets.setName ?? $"0x{facets.setcode:x}";
        var words = Join(KindWord(facets.cardKind), set, ArcanNames.Attribute(facets.attributes), ArcanNames.Race(facets.races));
        var needsNoun = facets is { setcode: 0, races: 0 } && words.Length > 0;
        return Join(DescribeLevels(facets.levels), words, facets.tuner != TunerRole.None ? RoleWord(facets.tuner) : needsNoun ? "monster" : "");
    }

    public static string DescribeLevels(IReadOnlyList<int> levels) => levels.Count is 0 or 12 ? "" : "Lv" + LevelText(levels, "<=", ">=");

    internal static string LevelText(IReadOnlyList<int> levels, string atMost, string atLeast) => levels switch
    {
        _ when levels.Count == 1 || levels[^1] - levels[0] >= levels.Count => string.Join('/', levels),
        [1, ..] => atMost + levels[^1],
        [.., 12] => atLeast + levels[0],
        _ => $"{levels[0]}-{levels[^1]}",
    };

    private static string KindWord(int cardKind) => cardKind != 0 && ProbeTypes.Contains((CardType)cardKind) ? $"{(CardType)cardKind}" : "";

    private static string RoleWord(TunerRole role) => role == TunerRole.Tuner ? "Tuner" : "non-Tuner";

    internal static string Join(params IEnumerable<string?> words) => string.Join(' ', words.Where(word => !string.IsNullOrEmpty(word)));

    private static string SetName(long setcode) =>
        StringHelper.GetSetName(setcode & 0xFFFF) is { Length: > 0 } name ? name : StringHelper.GetSetName(setcode & 0xFFF);

    private static RecipeSlot Apply(RecipeSlot slot, List<long> candidates)
    {
        var (facets, body) = (slot.facets, slot.legend);
        var level = slot.requiredLevel > 0 ? $"Lv{slot.requiredLevel}" : "";
        switch (slot.kind)
        {
            case SlotKind.LevelSum:
                return slot;
            case SlotKind.AnyMonster:
                (facets, body) = (new RecipeSlotFacets(), level.Length > 0 ? level : "monster");
                break;
            case SlotKind.Tuner or SlotKind.NonTuner:
                var role = slot.kind == SlotKind.Tuner ? TunerRole.Tuner : TunerRole.NonTuner;
                facets = DescribeFacets(slot.filter, candidates, role == TunerRole.Tuner) with { tuner = role };
                body = facets.custom ? RoleWord(role) : Compose(facets);
                break;
            case SlotKind.Filter:
                facets = DescribeFacets(slot.filter, candidates);
                body = Join(level, Compose(facets) is { Length: > 0 } words ? words : "monster");
                if (slot.namedIds.Length > 0) body = facets.custom ? slot.legend : $"{slot.legend} / {body}";
                break;
        }
        return slot with { facets = facets, legend = slot.Count.Length > 0 ? $"{body} x{slot.Count}" : body };
    }

    /// <summary>Lists what to probe: first every level of one race and attribute, then every race and attribute at level 4.</summary>
    private static IEnumerable<ProbeSpec> Seeds(IReadOnlyList<long> setcodes, bool? tunerHint)
    {
        var kinds = (from tuner in tunerHint is { } hint ? new[] { hint } : [false, true]
                     from type in ProbeTypes
                     from setcode in setcodes.Prepend(0)
                     select new ProbeSpec(4, ProbeRace, ProbeAttribute, type, setcode, tuner)).ToList();
        return (from kind in kinds from level in Levels select kind with { Level = level }).Concat(
            from kind in kinds
            from race in ArcanNames.RaceBits
            from attribute in ArcanNames.AttributeBits
            select kind with { Race = race, Attribute = attribute });
    }

    [GeneratedRegex(@"SetCard[^\r\n]*")]
    private static partial Regex SetcodeLine();

    [GeneratedRegex("0[xX][0-9a-fA-F]{1,4}")]
    private static partial Regex HexLiteral();

    private sealed record ProbeSpec(int Level, int Race, int Attribute, CardType Kind, long Setcode, bool Tuner, int Attack = 1000)
    {
        public RecipeCardData Card => new()
        {
            Setcode = Setcode, Attack = Attack, Defense = 1000, RawLevel = Level, Race = Race, Attribute = Attribute, Name = "probe",
            Type = (int)(Kind | CardType.Monster | (Kind == CardType.Normal ? 0 : CardType.Effect) | (Tuner ? CardType.Tuner : 0)),
        };
    }
}
