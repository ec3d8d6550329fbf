using Corvane3.Engine;

namespace Corvane3.UI;

/// <summary>The sounds of the companions that come from cards.</summary>
public sealed partial class MateViewer
{
    private const string SoundTable = "EffectSeLabelData";

    private GuestSounds? guestSounds;

    /// <summary>Plays the timed sounds that belong to a timeline of a companion from a card.</summary>
    public static void PlayStarfoldSe(string name) => (Game.mate.guestSounds ??= LoadSeData()).Play(name);

    private static GuestSounds LoadSeData() => new(Game.Assets.Catalog.Has(SoundTable)
        ? Game.Assets.Catalog.Load<string>(SoundTable) ?? ""
        : File.ReadAllText(Content.PathOf($"sounds/{SoundTable}.csv")));
}
