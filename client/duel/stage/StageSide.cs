using Corvane3.Engine.Drawing;
using LumoGame.Bg;

namespace Corvane3.Duel;

/// <summary>What one player has brought to the table.</summary>
/// <param name="Mate">Stands on the stand, or beside the mat if there is none.</param>
public sealed record StageSide(BgEffectManager Mat, BgEffectManager Grave, BgEffectManager? Stand, SideMate Mate, Material? Sleeve);
