using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Takes out of messages and card records what a viewer may not know. Hidden codes must never leave the server.</summary>
public static class Masking
{
    /// <summary>Works on the body, in place.</summary>
    private delegate void Mask(Span<byte> body, int viewer);

    private static readonly Mask?[] Masks = ListMasks();

    /// <summary>Copies the message as the viewer may see it.</summary>
    public static void Write(ref MessageWriter to, ReadOnlySpan<byte> message, int viewer)
    {
        var copy = to.Append(message);
        if (viewer != Viewer.Everything) Masks[message[0]]?.Invoke(copy[1..], viewer);
    }

    /// <summary>Copies card records as the viewer may see them: of a hidden card they learn only that it is there.</summary>
    public static void WriteRecords(ref MessageWriter to, ReadOnlySpan<byte> records, int viewer)
    {
        while (!records.IsEmpty)
        {
            var record = records[..BinaryPrimitives.ReadInt32LittleEndian(records)];
            if (Viewer.MayNotSee(viewer, CardQuery.PlaceIn(record))) CardQuery.WriteHidden(ref to);
            else to.Bytes(record);
            records = records[record.Length..];
        }
    }

    private static Mask?[] ListMasks()
    {
        var masks = new Mask?[256];
        masks[(int)GameMessage.Draw] = MaskPile;
        masks[(int)GameMessage.ShuffleHand] = MaskPile;
        masks[(int)GameMessage.ShuffleExtra] = MaskPile;
        masks[(int)GameMessage.TagSwap] = MaskTagSwap;
        masks[(int)GameMessage.Move] = (body, viewer) => MaskCode(body, viewer, codeAt: 0, placeAt: 8);
        masks[(int)GameMessage.Set] = (body, viewer) => MaskCode(body, viewer, codeAt: 0, placeAt: 4);
        masks[(int)GameMessage.Summoning] = masks[(int)GameMessage.Set];
        masks[(int)GameMessage.SpSummoning] = masks[(int)GameMessage.Set];
        masks[(int)GameMessage.PosChange] = MaskPosChange;
        masks[(int)GameMessage.Swap] = MaskSwap;
        masks[(int)GameMessage.ShuffleSetCard] = MaskShuffleSetCard;
        masks[(int)GameMessage.SelectCard] = (body, viewer) => MaskList(body[4..], viewer);
        masks[(int)GameMessage.SelectUnselect] = (body, viewer) => MaskList(MaskList(body[5..], viewer), viewer);
        return masks;
    }

    /// <summary>Masks the codes in a body of a player, a count, and that many codes.</summary>
    private static void MaskPile(Span<byte> body, int viewer)
    {
        if (body[0] != viewer) MaskCodes(MemoryMarshal.Cast<byte, int>(body[2..]));
    }

    /// <summary>
    /// Hides the cards of a tag partner. Nobody may know what is drawn next; a card that lies open on a deck is sent by <see cref="DeckTop"/>.
    /// </summary>
    private static void MaskTagSwap(Span<byte> body, int viewer)
    {
        const int countsLength = 5;
        var codes = MemoryMarshal.Cast<byte, int>(body[countsLength..]);
        var hasTopCard = body[1] > 0;
        if (hasTopCard) codes[0] = 0;
        if (body[0] != viewer) MaskCodes(codes);
    }

    /// <summary>Codes with the top bit belong to cards that everybody sees.</summary>
    private static void MaskCodes(Span<int> codes)
    {
        foreach (ref var code in codes)
            if ((code & Draw.Shown) == 0) code = 0;
    }

    private static void MaskCode(Span<byte> body, int viewer, int codeAt, int placeAt)
    {
        if (Viewer.MayNotSee(viewer, MemoryMarshal.Read<CardPlace>(body[placeAt..]))) body.Slice(codeAt, sizeof(int)).Clear();
    }

    /// <summary>Masks the code of a card that is face-down and stays so. One that lay face-up is known, however it turns.</summary>
    private static void MaskPosChange(Span<byte> body, int viewer)
    {
        var isFaceDown = ((CardPosition)body[8] & CardPosition.FaceDown) != 0;
        if (isFaceDown) MaskCode(body, viewer, codeAt: 0, placeAt: 4);
    }

    /// <summary>Hides the swapped cards from observers. Both players know them.</summary>
    private static void MaskSwap(Span<byte> body, int viewer)
    {
        if (viewer != Viewer.Observer) return;
        MaskCode(body, viewer, codeAt: 0, placeAt: 4);
        MaskCode(body, viewer, codeAt: 8, placeAt: 12);
    }

    /// <summary>Hides from the others where the cards went. For them each goes "nowhere", which leaves it where it was.</summary>
    private static void MaskShuffleSetCard(Span<byte> body, int viewer)
    {
        foreach (ref var place in MemoryMarshal.Cast<byte, CardPlace>(body[2..])[body[1]..])
            if (place.Controller != viewer) place = default;
    }

    /// <summary>Masks a list: a count and that many cards with their places. Returns what follows it.</summary>
    private static Span<byte> MaskList(Span<byte> list, int viewer)
    {
        var length = list[0] * Unsafe.SizeOf<PlacedCard>();
        foreach (ref var card in MemoryMarshal.Cast<byte, PlacedCard>(list.Slice(1, length)))
            if (Viewer.MayNotSee(viewer, card.Place)) card = card with { Code = 0 };
        return list[(1 + length)..];
    }
}
