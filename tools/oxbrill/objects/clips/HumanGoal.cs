/*
 * Reads a goal's transform and two weights; the hint and its weight are stored from version 5 and
 * zero before.
 */
using System.Numerics;

namespace Oxbrill;

public sealed class HumanGoal(ObjectReader r)
{
    public readonly @xform m_X = new(r);
    public readonly float m_WeightT = r.ReadSingle(), m_WeightR = r.ReadSingle();
    public readonly Vector3 m_HintT = r.From(5) ? r.ReadShortVector() : default;
    public readonly float m_HintWeightT = r.From(5) ? r.ReadSingle() : 0;
}
