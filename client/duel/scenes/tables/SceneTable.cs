using Corvane3.Engine.Scene;

namespace Corvane3.Duel;

/// <summary>The rows of one file in views/scenes. Being a view, a table is checked by "lab views".</summary>
public sealed class SceneTable : Component
{
    public List<SummonRow> Summons { get; set; } = [];

    public List<CardEffectRow> CardEffects { get; set; } = [];

    public List<FinalAttackRow> FinalAttacks { get; set; } = [];

    public List<SpecialWinRow> SpecialWins { get; set; } = [];

    public static SceneTable Load(string name) => Program.instance.Library.Make($"scenes/{name}").Get<SceneTable>()!;
}
