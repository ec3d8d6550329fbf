using System.Text;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Kestrel.Duel.Recipe;

namespace Corvane3.Tests.Client;

/// <summary>What the calls of summon procedures become, and that the hints' filters agree with the rules engine's.</summary>
[TestClass(DisableParallelization = true)] // the tests replace files of one data folder
public sealed partial class ProcedureTests(ShippedData data) : IClassFixture<ShippedData>, IDisposable
{
    /// <summary>A level 8 monster, whose script the tests replace.</summary>
    private const int Owner = 200140;

    /// <summary>The arguments after the card, and the slots: kind of material, count and zones. F accepts Dragons, G what is LIGHT.</summary>
    private static readonly (string Procedure, string Arguments, string Recipe)[] Calls =
    [
        ("AddFusionProcCode2", "11,12,true,true", "Fusion: 11 1-1 HandField, 12 1-1 HandField"),
        ("AddFusionProcCode3", "11,12,13,true,true", "Fusion: 11 1-1 HandField, 12 1-1 HandField, 13 1-1 HandField"),
        ("AddFusionProcCode4", "11,12,0,14,true,true", "Fusion: 11 1-1 HandField, 12 1-1 HandField, 14 1-1 HandField"),
        ("AddFusionProcCodeRep", "11,3,true,true", "Fusion: 11 x3 3-3 HandField"),
        ("AddFusionProcCodeRep2", "11,2,4,true,true", "Fusion: 11 x2+ 2-4 HandField"),
        ("AddFusionProcCodeFun", "11,F,2,true,true", "Fusion: 11 1-1 HandField, Dragon x2 2-2 HandField"),
        ("AddFusionProcCodeFunRep", "11,F,1,3,true,true", "Fusion: 11 1-1 HandField, Dragon x1+ 1-3 HandField"),
        ("AddFusionProcCode2FunRep", "11,12,F,2,3", "Fusion: 11 1-1 HandField, 12 1-1 HandField, Dragon x2+ 2-3 HandField"),
        ("AddFusionProcFun2", "F,G,true", "Fusion: Dragon 1-1 HandField, LIGHT monster 1-1 HandField"),
        ("AddFusionProcFunRep", "aux.AND(F,G),3,true", "Fusion: LIGHT Dragon x3 3-3 HandField"),
        ("AddFusionProcFunRep2", "F,2,5,true", "Fusion: Dragon x2+ 2-5 HandField"),
        ("AddFusionProcFunFun", "F,G,2,true", "Fusion: Dragon 1-1 HandField, LIGHT monster x2 2-2 HandField"),
        ("AddFusionProcFunFunRep", "F,G,1,4,true", "Fusion: Dragon 1-1 HandField, LIGHT monster x1+ 1-4 HandField"),
        ("AddFusionProcMix", "true,true,{11,12},{13,F},nil", "Fusion: 11 / 12 1-1 HandField, 13 / Dragon 1-1 HandField, monster 1-1 HandField"),
        ("AddFusionProcMixRep", "true,true,F,2,3,11", "Fusion: Dragon x2+ 2-3 HandField, 11 1-1 HandField"),
        ("AddContactFusionProcedure", "F,LOCATION_MZONE,0", "Contact: Dragon x1+ 1-5 Field"),
        ("AddFusionEffectProc", "G,LOCATION_GRAVE,F", "Special: Dragon x1+ 1-5 HandFieldGrave"),
        ("AddFusionEffectProcUltimate", "{}", "Special: monster x1+ 1-5 HandFieldGrave"),
        ("AddXyzProcedure", "F,4,2,nil,nil,5", "Xyz: Lv4 Dragon x2+ 2-5 Field"),
        ("AddXyzProcedureLevelFree", "function(c) return c:IsLevelBelow(4) end,nil,2,3", "Xyz: Lv<=4 x2+ 2-3 Field"),
        ("AddSynchroProcedure", "G,aux.NonTuner(nil),1,99", "Synchro: LIGHT Tuner 1-1 Field, non-Tuner x1+ 1-7 Field"),
        ("AddSynchroProcedure2", "nil,aux.NonTuner(F)", "Synchro: Tuner 1-1 Field, Dragon non-Tuner 1-1 Field"),
        ("AddSynchroMixProcedure", "aux.Tuner(nil),nil,G,F,2,3", "Synchro: Tuner 1-1 Field, LIGHT monster 1-1 Field, Dragon x2+ 2-3 Field"),
        ("AddLinkProcedure", "nil,2,4", "Link: monster x2+ 2-4 Field"),
        ("AddRitualProcGreater", "F", "Ritual: Dragon 1-1 Hand, " + AtLeast),
        ("AddRitualProcGreater2", "F", "Ritual: Dragon 1-1 Hand, " + AtLeast),
        ("AddRitualProcEqual", "F", "Ritual: Dragon 1-1 Hand, " + Exactly),
        ("AddRitualProcEqual2", "F", "Ritual: Dragon 1-1 Hand, " + Exactly),
        ("AddRitualProcGreaterCode", "11", "Ritual: 11 1-1 Hand, " + AtLeast),
        ("AddRitualProcGreater2Code", "11", "Ritual: 11 1-1 Hand, " + AtLeast),
        ("AddRitualProcEqualCode", "11", "Ritual: 11 1-1 Hand, " + Exactly),
        ("AddRitualProcEqual2Code", "11", "Ritual: 11 1-1 Hand, " + Exactly),
        ("AddRitualProcGreater2Code2", "11,12", "Ritual: 11 / 12 1-1 Hand, " + AtLeast),
        ("AddRitualProcEqual2Code2", "11,12", "Ritual: 11 / 12 1-1 Hand, " + Exactly),
        ("AddRitualProcUltimate", "F,Card.GetLevel,false", "Ritual: Dragon 1-1 Hand, " + Exactly),
    ];

    private const string AtLeast = "Tributes (Levels >=) 1-12 HandField", Exactly = "Tributes (Levels =) 1-12 HandField";

    private readonly IDisposable visit = data.Enter();
    private readonly RecipeEngine engine = new();

    public static TheoryData<string, string, string> Procedures => [.. Calls];

    [Theory]
    [MemberData(nameof(Procedures))]
    public void A_procedure_gives_its_slots(string procedure, string arguments, string expected) =>
        Assert.Equal("lua " + expected, Describe($"aux.{procedure}(c,{arguments})"));

    [Theory]
    [InlineData("aux.AddXyzProcedure(c,nil,3,2) aux.AddSynchroProcedure(c,nil,nil,1)", "lua Xyz: Lv3 x2 2-2 Field")]
    [InlineData("aux.AddFusionProcMix(c,true,true) aux.AddLinkProcedure(c,nil,2)", "lua Link: monster x2 2-2 Field")]
    [InlineData("aux.AddFusionProcMix(c,true,true)", "none None: ")]
    [InlineData("aux.AddXyzProcedure(c,nil,3 * 3 // 2,1 << 1)", "lua Xyz: Lv4 x2 2-2 Field")]
    [InlineData("aux.AddLinkProcedure(c,function() while true do end end,1)", "lua Link: custom 1-1 Field")]
    [InlineData("aux.AddLinkProcedure(c,function(m) return not m:IsSpecialSummoned() and F(m) end,1)", "lua Link: Dragon 1-1 Field")]
    [InlineData("aux.AddLinkProcedure(c,function(m) return m:IsType(TYPE_EFFECT) end,2)", "lua Link: Effect monster x2 2-2 Field")]
    [InlineData("aux.AddLinkProcedure(c,function(m) return m:IsType(TYPE_FUSION|TYPE_LINK|TYPE_SYNCHRO) end,1)", "lua Link: custom 1-1 Field")]
    [InlineData("aux.AddLinkProcedure(c,function(m) return m:IsAttackBelow(1000) end,1)", "lua Link: custom 1-1 Field")]
    [InlineData("local r={RACE_DRAGON,RACE_AQUA} table.sort(r) aux.AddLinkProcedure(c,function(m) return m:IsRace(r[1]) end,1)", "lua Link: Aqua 1-1 Field")]
    [InlineData("aux.AddLinkProcedure(c,nil,2,3,function(g) return g:Any(G) end)", "lua Link: LIGHT monster 1-1 Field, monster x1+ 1-2 Field")]
    [InlineData("aux.AddLinkProcedure(c,nil,2,2,function(g) return g[1]:GetRace() ~= g[2]:GetRace() end)", "lua Link: monster x2 2-2 Field")]
    [InlineData("s.material = {[11] = true}", "lua Fusion: 11 1-1 HandField")]
    [InlineData("s.tuner_filter, s.minntct = G, 2", "lua Synchro: LIGHT Tuner 1-1 Field, non-Tuner x2+ 2-99 Field")]
    [InlineData("error('early') aux.AddXyzProcedure(c,nil,4,3)", "regex Xyz: Lv4 x3 3-3 Field")]
    public void Odd_scripts_give_what_can_be_known(string body, string expected) => Assert.Equal(expected, Describe(body));

    /// <summary>The engine's filters are caught as the cards register them, and shown every monster of the pool.</summary>
    [Fact]
    public void Each_filter_accepts_the_same_monsters_as_in_the_engine()
    {
        var monsters = CardsManager.GetAllCards().Where(card => card.HasType(Corvane3.Duel.ArcanSharp.CardType.Monster)).ToList();
        using var duel = new ManagedEngine(new RulesCards(() => DataFolder.Current.GameData.Cards), new FilterSpy()).CreateDuel(1);
        duel.Problem = problem => Assert.Contains("there is no script", problem); // two monsters of the speed format have none
        foreach (var monster in monsters) duel.AddCard(monster.Id, 0, 0, CardLocation.Grave, 0, CardPosition.FaceUpAttack);
        var board = new BoardSnapshot();
        var records = new MessageReader(duel.QueryCards(0, CardLocation.Grave, Query.Code | Query.Type));
        while (CardQuery.TryRead(ref records, out var card))
        {
            var inDuel = CardsManager.Get(card.Code);
            inDuel.Type = (int)card.Type;
            board.Add(inDuel, RecipeZone.Grave);
        }
        var differences = new List<string>();
        foreach (var owner in monsters.Where(card => card.IsExtraCard() && card.Alias == 0))
        {
            Assert.True(duel.LoadScript($"Puzzle/{owner.Id}"));
            var inEngine = new List<string>();
            foreach (var message in new MessageBatch(duel.TakeMessages())) inEngine.Add(Package.Parse(message).Read<ShowHint>().ToString());
            var filters = engine.Get(owner.Id).slots.Select(slot => slot.filter).OfType<Predicate<RecipeCardData>>().ToList();
            if (filters.Count != inEngine.Count) differences.Add($"{owner.Id} has {filters.Count} filters, not {inEngine.Count}");

            // What only a running duel knows is answered in the material's favor.
            var mayAcceptMore = AsksTheDuel().IsMatch(RecipeDataSource.GetScript(owner.Id)!);
            differences.AddRange(filters.Zip(inEngine).SelectMany(pair => board.cards
                .Where((card, i) => pair.Second[i] == '1' ? !pair.First(card.data) : !mayAcceptMore && pair.First(card.data))
                .Where(card => card.data is { Attack: >= 0, Defense: >= 0 }) // a "?" has no value outside a duel
                .Take(1).Select(card => $"{owner.Id} differs on {card.data}")));
        }
        Assert.True(differences.Count == 0, string.Join('\n', differences));
    }

    public void Dispose()
    {
        engine.Dispose();
        visit.Dispose();
    }

    [GeneratedRegex("Is(SpecialSummoned|SummonType|SummonLocation|OnField)")]
    private static partial Regex AsksTheDuel();

    private string Describe(string body)
    {
        var path = DataFolder.Current.PathOf($"Expansions/script/c{Owner}.lua");
        SafeFile.WriteText(path, $"""
            local s,id,o=GetID()
            local F,G=aux.FilterBoolFunction(Card.IsRace,RACE_DRAGON),function(c) return c:IsFusionAttribute(ATTRIBUTE_LIGHT) end
            function s.initial_effect(c)
              c:EnableReviveLimit()
              local e1=Effect.CreateEffect(c)
              e1:SetProperty(EFFECT_FLAG_CARD_TARGET+UNKNOWN_FLAG)
              c:RegisterEffect(e1)
              {body}
            end
            """);
        try
        {
            var recipe = engine.Get(Owner);
            return $"{recipe.source} {recipe.kind}: " + string.Join(", ",
                recipe.slots.Select(slot => $"{slot.legend} {slot.min}-{slot.max} {slot.allowedZones}"));
        }
        finally
        {
            File.Delete(path);
        }
    }

    /// <summary>The shipped scripts, with procedures that keep their filters. "Puzzle/CODE" tells for each filter which monsters pass.</summary>
    private sealed class FilterSpy : IScriptSource
    {
        private const string Spy = """

            local caught = {}
            for name, count in pairs {
              AddXyzProcedure = 1, AddXyzProcedureLevelFree = 1, AddContactFusionProcedure = 1, AddSynchroProcedure = 2,
              AddSynchroProcedure2 = 2, AddSynchroMixProcedure = 4, AddFusionProcCodeFun = 2, AddFusionProcCodeFunRep = 2, AddFusionProcCode2FunRep = 3,
              AddFusionProcFun2 = 2, AddFusionProcFunRep = 1, AddFusionProcFunRep2 = 1, AddFusionProcFunFun = 2, AddFusionProcFunFunRep = 2,
              AddFusionProcMix = 12, AddFusionProcMixRep = 12, AddFusionProcCode2 = 0, AddFusionProcCode3 = 0, AddFusionProcCodeRep = 0,
            } do
              aux[name] = function(card, ...) caught[card:GetOriginalCode()] = caught[card:GetOriginalCode()] or {card = card, count = count, ...} end
            end
            function aux.AddLinkProcedure(card, filter, _, _, check)
              local included
              local material = {card, card, First = function() return card end, All = function() return true end, Any = function(_, f, ...)
                local more = {...}
                included = function(monster) return f(monster, table.unpack(more)) end
                return true
              end}
              if check then check(material) end
              caught[card:GetOriginalCode()] = caught[card:GetOriginalCode()] or {card = card, count = 2, included, filter}
            end
            function aux.TellFilters(code)
              local call = caught[code] or {count = 0}
              for i = 1, call.count do
                if type(call[i]) == "function" then
                  local passes = ""
                  for monster in Duel.Find(nil, 0, LOCATION_GRAVE, 0):Each() do passes = passes .. (call[i](monster, call.card) and "1" or "0") end
                  Debug.ShowHint(passes)
                end
              end
            end
            """;

        private readonly RulesScripts shipped = new(() => DataFolder.Current);

        public byte[]? Read(string name) =>
            name.Split('/') is ["Puzzle", var code] ? Encoding.UTF8.GetBytes($"aux.TellFilters({code})")
            : name == "script/families.lua" ? [.. shipped.Read(name)!, .. Encoding.UTF8.GetBytes(Spy)]
            : shipped.Read(name);
    }
}
