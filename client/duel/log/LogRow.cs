using System.Numerics;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Rules.Messages;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>Shows one log entry in the view of its kind, whose parts it finds by label.</summary>
public sealed class LogRow : Component, IFlat
{
    private const int CardsPerLine = 5;
    private const float Indent = 14, CardHeight = 74, LineHeight = 40, NotePadding = 10, SourceWidth = 42;

    private (int Code, GPS? Place) subject;

    public Graphic Band { get; set; } = null!;

    /// <summary>Marks a row of the near side at its left, for players who cannot tell the colors of the bands apart.</summary>
    public Node NearEdge { get; set; } = null!;

    /// <summary>Marks a row of the far side at its right.</summary>
    public Node FarEdge { get; set; } = null!;

    public static float HeightOf(LogEntry entry, Label ruler)
    {
        if (entry is LogEntry.Note) ruler.Text = entry.Text;
        return entry switch
        {
            LogEntry.Note note => Math.Max(note.Code == 0 ? 0 : CardHeight, ruler.PreferredSize(ruler.Rect!.Width).Y + NotePadding),
            LogEntry.Phase or LogEntry.Chain => LineHeight,
            LogEntry.Turn or LogEntry.Attack => LineHeight + CardHeight - NotePadding,
            LogEntry.OpeningDraw draw => LineHeight + CardHeight * MathF.Ceiling(draw.Codes.Count / (float)CardsPerLine),
            _ => CardHeight,
        };
    }

    public static Node Make(LogEntry entry, Node parent)
    {
        var node = parent.AddView($"duel/log/{entry.GetType().Name}");
        node.Get<LogRow>()!.Show(entry);
        return node;
    }

    public void OnClick()
    {
        if (subject.Code != 0) Node.GetInParents<KelCoreUI>()!.CardDescription.Show(subject.Code, subject.Place);
    }

    private void Show(LogEntry entry)
    {
        SetText("Text", entry.Text);
        switch (entry)
        {
            case LogEntry.Note note: ShowNote(note); break;
            case LogEntry.Turn turn: ShowTurn(turn); break;
            case LogEntry.SingleCard card: ShowSingleCard(card); break;
            case LogEntry.OpeningDraw draw: ShowOpeningDraw(draw); break;
            case LogEntry.LifeChange life: ShowLifeChange(life); break;
            case LogEntry.Chain link: ShowChain(link); break;
            case LogEntry.Attack attack: ShowAttack(attack); break;
            case LogEntry.Counter counter: ShowCounter(counter); break;
        }
        if (entry.Boxed) Band.Tint = Node.Theme.Color("logCost");
        if (entry.Indented || entry.Boxed) Rect!.OffsetMin = Rect.OffsetMin with { X = Indent };
    }

    private void ShowNote(LogEntry.Note note)
    {
        subject = (note.Code, null);
        Part<LogCard>("Card").Node.Active = note.Code != 0;
        if (note.Code != 0) Part<LogCard>("Card").Show(note.Code, null);
    }

    private void ShowTurn(LogEntry.Turn turn)
    {
        SetSide(turn.Side);
        SetAvatar("Near", turn.Near);
        SetAvatar("Far", turn.Far);
        SetText("NearLife", PlayerPlate.FormatLifePoints(turn.Life0));
        SetText("FarLife", PlayerPlate.FormatLifePoints(turn.Life1));
    }

    private void ShowSingleCard(LogEntry.SingleCard card)
    {
        SetCard(card.Code, card.To);
        SetPlace("From", card.From);
        SetPlace("To", card.To);
        Part<Graphic>("Arrow").Node.Active = card.From is not null;
        if (card.From is null) Part<Label>("Text").Rect!.OffsetMax += new Vector2(SourceWidth, 0);
    }

    private void ShowOpeningDraw(LogEntry.OpeningDraw draw)
    {
        SetSide(draw.To.controller);
        SetPlace("To", draw.To);
        var prototype = Part<LogCard>("Card").Node;
        foreach (var code in draw.Codes)
        {
            var card = prototype.Clone(prototype.Parent);
            card.Active = true;
            card.Get<LogCard>()!.Show(code, draw.To);
        }
    }

    private void ShowLifeChange(LogEntry.LifeChange life)
    {
        SetSide(life.Side);
        SetAvatar("Player", life.Player);
        SetText("Change", $"{(life.Change < 0 ? '−' : '+')}{Math.Abs((long)life.Change)}");
        Part<Label>("Change").Tint = Node.Theme.Color(life.Change < 0 ? "logDamage" : "lifeRecover");
        SetText("Total", PlayerPlate.FormatLifePoints(life.Total));
    }

    private void ShowChain(LogEntry.Chain link)
    {
        subject = (link.Code, link.Place);
        Part<LogCard>("Card").Node.Active = Part<Graphic>("Badge").Node.Active = link.Link > 0;
        if (link.Link == 0) return;
        MarkEdge(link.Place.controller);
        SetText("Link", $"{link.Link}");
        Part<Label>("Link").Tint = KelCoreUI.SideColor(link.Place.InMyControl());
        Part<LogCard>("Card").Show(link.Code, link.Place with { position = 0 });
    }

    private void ShowAttack(LogEntry.Attack attack)
    {
        SetCard(attack.Code, attack.From);
        SetPlace("From", attack.From);
        SetPlace("To", attack.Target);
        SetAvatar("Defender", attack.Target is null ? attack.Defender : default);
        Part<LogCard>("Target").Node.Active = attack.Target is not null;
        if (attack.Target is not null) Part<LogCard>("Target").Show(attack.TargetCode, attack.Target);
    }

    private void ShowCounter(LogEntry.Counter counter)
    {
        SetCard(counter.Code, counter.Place);
        SetText("Count", $"{counter.Before} → {counter.After}");
        Part<Picture>("Icon").Sprite = TextureManager.GetCardCounterIcon(counter.Kind);
    }

    private void SetCard(int code, GPS place)
    {
        subject = (code, place);
        SetSide(place.controller);
        SetText("Name", code > 0 ? CardsManager.Get(code).Name ?? "" : Loc.Text("Unknown Card"));
        Part<LogCard>("Card").Show(code, place);
    }

    private void SetPlace(string label, GPS? place)
    {
        var icon = place is { } at
            ? TextureManager.container.GetLocationIcons(new CardPlace(at.controller, at.location, at.sequence)).FirstOrDefault()
            : null;
        var picture = Part<Picture>(label);
        (picture.Node.Active, picture.Sprite) = (icon is not null, icon);
    }

    private void SetAvatar(string label, LogEntry.Avatar avatar)
    {
        var picture = Part<Picture>(label);
        (picture.Node.Active, picture.Sprite, picture.Material) = (avatar.Face is not null, avatar.Face, avatar.Frame);
    }

    private void SetSide(int side)
    {
        Band.Tint = Node.Theme.Color(side == 0 ? "nearSideDeep" : "farSideDeep");
        MarkEdge(side);
    }

    private void MarkEdge(int side) => (NearEdge.Active, FarEdge.Active) = (side == 0, side != 0);

    private void SetText(string label, string text) => Part<Label>(label).Text = text;

    private T Part<T>(string label) where T : Component => Node.Get<ElementObjectManager>()!.GetElement<T>(label)!;
}
