using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>A scene with scripted cards, none of which may report an error.</summary>
public abstract class ScriptTest : IDisposable
{
    private protected static readonly int Plain = CardPool.Monster(4, 1000), Strong = CardPool.Monster(4, 2000);
    private protected static readonly CardData Monster = new() { Type = CardType.Monster | CardType.Effect, Level = 4, Attack = 1500 };
    private protected readonly Scene scene = new();

    public void Dispose()
    {
        scene.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(scene.Problems);
    }

    /// <summary>A card with one effect, such as "Ignition{...}".</summary>
    private protected int With(CardData card, string effect) => scene.Scripted(card, $"c:RegisterEffect(Effect.{effect})");

    private protected int Spell(string operation) => With(Spells.Normal, $"Activation{{operation = function(e, p) {operation} end}}");

    private protected Scene Activate(int code) => scene.Do(IdleCommand.Activate, code);

    private protected int[] Codes(int player, CardLocation location) => location is CardLocation.MonsterZone or CardLocation.SpellZone
        ? [.. scene.Table[player].Zones(location).OfType<Card>().Select(card => card.Code)]
        : [.. scene.Table[player].Pile(location).Select(card => card.Code)];
}
