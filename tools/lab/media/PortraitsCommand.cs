using Corvane3.Engine.Drawing;
using Corvane3.Media.Looks;
using Kestrel.Characters;

namespace Corvane3.Tools.Lab;

/// <summary>Draws characters side by side, or tells the words that a look is made of.</summary>
public sealed class PortraitsCommand : ILabCommand
{
    public string Name => "portraits";

    public string Help => $"[ID …] [--avatars] [--out SHEET.png] {LabData.Option}  draws characters; without --out lists the words of a look";

    public int Run(LabArguments arguments)
    {
        var avatars = arguments.Has("avatars");
        if (arguments.Option("out") is not { } file)
        {
            foreach (var (kind, words) in PortraitPainter.Vocabulary) Console.WriteLine($"{kind}: {string.Join(' ', words)}");
            return 0;
        }
        using var data = LabData.Open(arguments);
        CharacterRegistry.LoadFromDisk(null);
        var characters = arguments.Words.Count == 0 ? CharacterRegistry.All()
            : arguments.Words.Select(id => CharacterRegistry.ById(id) ?? throw new LabUsageException($"there is no character {id}"));
        var addresses = characters.Select(character => (avatars ? character.avatar : character.portrait)?.Replace(Character.AddressPrefix, "") ?? "");
        LabPictures.SaveSheet([.. addresses.Select(address => PortraitPainter.Find(address) ?? Texture.Missing)], avatars ? 12 : 7, avatars ? 150 : 280, file);
        return 0;
    }
}
