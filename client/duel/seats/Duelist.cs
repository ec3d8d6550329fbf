using Corvane3.Engine.Drawing;
using Kestrel.Characters;

namespace Corvane3.Duel;

/// <summary>
/// One who plays, and the rule by which the table shows them, on both sides and whether the duel is played, watched or played back.
/// The picture is the account's avatar, else the icon that was chosen, else a guest for a person and the portrait of the deck's owner for an AI.
/// The name is the nickname chosen here, else that of the account, the room or the record, else the deck owner's.
/// </summary>
public sealed class Duelist(string knownName)
{
    private Task? portraitLoading;

    /// <summary>The nickname, else the name from the server or the record.</summary>
    public string KnownName => knownName;

    /// <summary>The owner of the deck, whose voice is used in any case.</summary>
    public Character? Character { get; set; }

    /// <summary>True for a person in an open room, who is never called by the name of a deck's owner.</summary>
    public bool IsPerson { get; set; }

    public string Name =>
        !IsPerson && Character?.DisplayName is { Length: > 0 } owner && (IsAnybody || Character.Names.Any(IsName)) ? owner
        : Translate(IsPerson ? KnownName : TranslatedName);

    /// <summary>Translates the word that stands for a missing name, which rooms may have numbered. Any other name stays as it is.</summary>
    public static string Translate(string name)
    {
        var word = name.AsSpan().TrimEnd(" 0123456789").ToString();
        return IsNameless(word) ? Loc.Text(MultiplayerService.NamelessPlayer) + name[word.Length..] : name;
    }

    /// <summary>
    /// The name to enter a room with. The word that stands for a missing name is the same in all languages there: rooms number equal names.
    /// </summary>
    public static string NameForRoom(string name) => IsNameless(name) ? MultiplayerService.NamelessPlayer : name;

    /// <summary>The name of a recorded player, by the same rule.</summary>
    public static string NameOf(string recorded, string? deckPath, bool isPerson) =>
        new Duelist(recorded) { Character = CharacterRegistry.ForDeck(deckPath), IsPerson = isPerson }.Name;

    public Sprite? Avatar { get; set; }

    /// <summary>The icon; null if none was chosen.</summary>
    public Sprite? Icon { get; set; }

    /// <inheritdoc cref="Icon"/>
    public Material? Frame { get; set; }

    public Sprite? Portrait { get; set; }

    /// <summary>The looks of a player who has chosen none.</summary>
    public (Sprite? Icon, Material? Frame) Plain { get; set; }

    public (Sprite? Picture, Material? Frame) Face =>
        (Avatar ?? Icon ?? Portrait ?? Plain.Icon, Frame ?? (Avatar is null && Icon is null && Portrait is not null ? null : Plain.Frame));

    /// <summary>
    /// The address of a face that stands in for a person's own. Two people may play the same deck, so its owner would say nothing. Null for an AI.
    /// </summary>
    public string? GuestFace { get; set; }

    /// <summary>Loads the guest's face or the portrait of the deck's owner, once.</summary>
    public Task LoadPortraitAsync() => portraitLoading ??= LoadAsync();

    private async Task LoadAsync()
    {
        if (GuestFace is not null)
        {
            if (await Program.instance.ScriptPictures.Sources.Asset(GuestFace) is { } face) Portrait = new Sprite(face);
            return;
        }
        if (Character is null || await Program.instance.ScriptPictures.Characters.LoadAvatarAsync(Character.id) is not { } picture) return;
        Portrait = new Sprite(picture);
    }

    /// <summary>The name of a character, whatever language the record was made in; else the name that is known.</summary>
    private string TranslatedName =>
        field ??= CharacterRegistry.Named(KnownName)?.DisplayName ?? KnownName;

    /// <summary>True for the word that stands for a missing name, in any language.</summary>
    private static bool IsNameless(string name) =>
        name == MultiplayerService.NamelessPlayer || name == InterString.GetOriginal(Loc.Text(MultiplayerService.NamelessPlayer));

    /// <summary>True for a player without a name, and for the AI that plays any deck.</summary>
    private bool IsAnybody =>
        KnownName == "" || IsNameless(KnownName) || KnownName == BotRoster.Default.displayName
        || CharacterRegistry.Named(KnownName)?.id == BotRoster.DefaultId;

    /// <summary>Rooms cut long names off, and number the bots of a duel that is watched.</summary>
    private bool IsName(string name) => name.StartsWith(KnownName, StringComparison.Ordinal) || KnownName.StartsWith(name, StringComparison.Ordinal);
}
