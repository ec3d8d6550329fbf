using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Where and how a monster is about to be summoned.</summary>
internal readonly record struct MonsterPlace(ShortPlace Zone, CardPosition Position);
