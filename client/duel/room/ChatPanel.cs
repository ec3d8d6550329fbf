using Corvane3.Duel;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Corvane3.Utility;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>The chat of the room and the duel. It shows lines only as the server sends them, the player's own too.</summary>
public sealed partial class ChatPanel : SidePanel
{
    /// <summary>Given as a speaker, only releases the lines that were held back.</summary>
    public const int Flush = -2;

    /// <summary>In a duel the opponent's life points and the phase plate stay in sight above the panel.</summary>
    private const float SpaceAboveInDuel = 592;

    /// <summary>As much as a player can type. Long lines of rare characters, each of which needs a search for its font, would stop the game.</summary>
    private const int MaxLength = 255;

    /// <summary>The system's lines come from the server, too, and some say a lot.</summary>
    private const int MaxSystemLength = 2000;

    /// <summary>Whoever has typed nothing for so many seconds writes no more.</summary>
    private const double WritingPause = 2;

    private readonly List<ChatMessage> cachedMessages = [];
    private bool takesOver;
    private double typedAt = double.NegativeInfinity;

    /// <summary>The next Enter closes no empty panel: many press it before each line, and no key of the line may press what lies behind.</summary>
    private bool awaitsLine;

    /// <summary>Something has been said in this room.</summary>
    private bool hasNewLines;

    public TextInput input { get; set; } = null!;

    public FeedView Lines { get; set; } = null!;

    /// <summary>A hidden label with the style and width of a line's text.</summary>
    public Label Ruler { get; set; } = null!;

    public Node EmptyNote { get; set; } = null!;

    /// <summary>The lines that have come since the panel was closed. What an AI says in a solo duel asks for no answer.</summary>
    public int Unread { get; private set; }

    /// <summary>The caption of the buttons that open the panel.</summary>
    public string Caption => Loc.Text("Chat") + (Unread > 0 ? $" ({Unread})" : "");

    /// <summary>In the middle of a line: its Enter is meant for nothing else, whatever has opened meanwhile.</summary>
    private bool IsWriting =>
        showing && (HasTyped || !string.IsNullOrWhiteSpace(GetInputFieldText()) || Frame.Clock.RealTime < typedAt + WritingPause);

    public override bool Permanent => true;

    public override float TransitionTime => 0.4f;

    public override bool TakeOverInput => takesOver;

    private static Program Game => Program.instance;

    private bool HasTyped => input.IsEditing && Node.Tree!.Events.Input.Typing.Count > 0;

    public void AddChatItem(int player, string content)
    {
        content = player <= Observer
            ? ChatText.OnOneLine(MessageWriter.Fit(content, MaxLength).ToString())
            : MessageWriter.Fit(content, MaxSystemLength).ToString();
        if (RoomServant.CoreShowing == 1) // who sits where is known only once the duel has started
        {
            if (cachedMessages.Count < DuelSession.MaxWaiting) cachedMessages.Add(new ChatMessage(player, content, Now()));
            return;
        }
        foreach (var held in cachedMessages) PublishAsync(held).Forget();
        cachedMessages.Clear();
        PublishAsync(new ChatMessage(player, content, Now())).Forget();

        static Task<bool> Now() => Game.kelcore.showing ? Game.kelcore.Session.CatchUp() : Task.FromResult(true);
    }

    /// <summary>Parts the lines of earlier rooms from those of the room that the player has entered.</summary>
    public void BeginRoom()
    {
        Unread = 0;
        cachedMessages.Clear();
        ClearInputField();
        if (!hasNewLines) return;
        AddRow(PlayerPosition.Other, "", Loc.Text("Earlier lines above"), Observer);
        hasNewLines = false;
    }

    public void Switch()
    {
        if (!showing) Show(takeOver: !Game.room.showing || UserInput.NeedDefaultSelect()); // or keys would press what lies behind it
        else if (!input.IsEditing) HideWithSound();
    }

    /// <param name="takeOver">Keys, pad and Back go to the panel while it is open.</param>
    public void Show(bool takeOver)
    {
        if (showing || shifting) return;
        (takesOver, Unread, awaitsLine) = (takeOver, 0, true);
        Game.ui_.Holders.IsWritingIn = field => IsWriting && field == input.Node;
        Show();
        AwaitTyping();
        Lines.SnapToLatest();
    }

    public override void Hide()
    {
        base.Hide();
        if (!showing) Game.Input.ResumeKeys();
    }

    public override void ShowCompleteCallback()
    {
        base.ShowCompleteCallback();
        AwaitTyping(); // a question on the screen kept the input while the panel came
    }

    /// <summary>Sends the line. Without one it closes the panel, but not before the first line, nor right after one.</summary>
    public void OnSend()
    {
        var text = GetInputFieldText().Trim();
        if (text == "" && !awaitsLine)
        {
            Hide();
            return;
        }
        awaitsLine = text != "";
        OnChat(text);
        input.Edit(); // the next line
    }

    /// <summary>Enter was pressed while no field had it: opens the panel, or goes on with what a click beside it has interrupted.</summary>
    public void OnEnter()
    {
        Game.Input.PauseKeys(); // or the next Enter would press what was clicked on the table
        if (!showing)
        {
            Switch();
            awaitsLine = false; // this was the Enter before the line
        }
        else if (!string.IsNullOrWhiteSpace(GetInputFieldText())) OnSend();
        input.Edit();
    }

    public void OnChat(string content)
    {
        if (content == "") return;
        if (TcpHelper.HasRoom && !TcpHelper.Connected) // the others have left the result already
        {
            Notify.Warn(Loc.Text("The connection to the room was lost."));
            return;
        }
        TcpHelper.CtosMessage_Chat(content);
        ClearInputField();
    }

    public void ClearInputField() => input.Text = "";

    public string GetInputFieldText() => input.Text;

    public override bool NeedResponse() => !input.IsEditing && (base.NeedResponse() || Game.room.showing);

    protected override void OnFrame()
    {
        if (!Game.room.showing && !Game.kelcore.showing) Hide();
        else if (showing) Window!.OffsetMax = Window.OffsetMax with { Y = Game.room.showing ? 0 : -SpaceAboveInDuel }; // it stays open when a duel begins
        var (events, awaits) = (Node.Tree!.Events, showing && !DeviceInfo.OnMobile && Game.ui_.Holders.Top is null or ChatPanel or Popup.Popup or PopupBase);
        if (awaits || events.Awaiting == input) events.Awaiting = awaits ? input : null;
        if (HasTyped) typedAt = Frame.Clock.RealTime;
        if (showing && events.IsSubmitFree && Game.ui_.Holders.Top == this) OnEnter();
        // The first Escape would only leave the field.
        if (showing && UserInput.InputFieldActivating && Game.Input.Now.Keys.WasPressed(Engine.Input.Key.Escape)) HideWithSound();
    }

    private void AwaitTyping()
    {
        if (takesOver && !DeviceInfo.OnMobile) input.Select();
    }

    private async Task PublishAsync(ChatMessage message)
    {
        var (player, content, moment) = message;
        if (player == Flush || content == "") return;
        var (name, position, seat) = (GetPlayerName(player), GetPlayerPosition(player), GetRoomPlayerIndex(player));
        var isAi = RoomServant.Origin is RoomOrigin.Solo or RoomOrigin.HandTest || DuelSeats.SeatDeck(seat) is not null || PersonPicture.IsAi(seat);
        TcpHelper.AddRecordLine(Package.Of(new RecordedChat(player, content)));
        var isOfTable = isAi && position is not (PlayerPosition.Me or PlayerPosition.Other); // it talks of moves that the table has yet to show
        if (isOfTable && !await moment) return;
        if (!showing && !isAi && position != PlayerPosition.Me) Unread++; // an AI chats all the time
        AddRow(position, name, player == Observer ? $"{name}: {content}" : content, seat);
        if (Game.kelcore.showing) Game.kelcore.Chat(player, name, content);
        else if (!showing) MessageManager.CastChat($"{name}: {content}", wanted: !isAi && Game.deckEditor.showing); // no button there counts them
    }

    private void AddRow(PlayerPosition position, string name, string content, int seat)
    {
        EmptyNote.Active = false;
        hasNewLines = true;
        Ruler.Text = content;
        var isPlayer = position != PlayerPosition.Other;
        // Who speaks is found out now: rows are made when they come into view, and others may sit there by then.
        var duelist = isPlayer ? DuelistAt(position) : null;
        var speaker = duelist is not null ? Task.FromResult(duelist) : isPlayer ? RoomFace.MeetAsync(seat) : null;
        var shownName = duelist?.Name ?? name;
        var height = Ruler.PreferredSize(Ruler.Rect!.Width).Y + Node.Theme.Number(isPlayer ? "chatLineChrome" : "gap");
        Lines.Add(height, parent =>
        {
            var row = parent.AddView(!isPlayer ? "UI/ChatItemSystem" : IsNear(position) ? "UI/ChatItemMe" : "UI/ChatItemOp");
            row.Get<ChatLine>()!.Show(shownName, content, speaker);
            return row;
        });
    }

    /// <param name="moment">Ends when the table shows what had happened by then, or with false if too much waits for that.</param>
    private readonly record struct ChatMessage(int player, string content, Task<bool> moment);
}
