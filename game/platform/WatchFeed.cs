using System.Runtime.InteropServices;
using System.Text.Json;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>The running duels of the ranked arena, kept up to date by the platform's websocket.</summary>
public sealed class WatchFeed(string address)
{
    private const double PauseAfterBreak = 5;

    /// <summary>A room takes a few hundred bytes. Rooms without an end, or of any size, would fill the memory one by one.</summary>
    private const int MaxRooms = 10_000, MaxRoomBytes = 8 * 1024;

    private readonly List<QuillnetRoom> rooms = [];
    private WebSocketClient? socket;
    private bool isBroken;

    /// <summary>Raised when the rooms, <see cref="IsOpen"/> or <see cref="IsCurrent"/> have changed.</summary>
    public event Action? Changed;

    public IReadOnlyList<QuillnetRoom> Rooms => rooms;

    /// <summary>True while connecting or connected. A feed that breaks keeps its rooms and tries again, but is not open until that succeeds.</summary>
    public bool IsOpen => socket is not null && !isBroken;

    /// <summary>Whether the platform has sent its rooms since the feed last connected.</summary>
    public bool IsCurrent { get; private set; }

    public void Open()
    {
        if (socket is not null || address == "") return;
        Connect();
        Changed?.Invoke();
    }

    public void Close()
    {
        socket?.Close();
        (socket, isBroken, IsCurrent) = (null, false, false);
        rooms.Clear();
        Changed?.Invoke();
    }

    private void Connect()
    {
        var own = socket = new WebSocketClient(address);
        own.Failed += error => Log.Info($"Socket Error: {error}");
        own.TextReceived += text =>
        {
            if (socket == own) HandleWatchInfo(text);
        };
        own.Closed += () =>
        {
            if (socket == own) ConnectAgain(own).Forget();
        };
        own.Open();
    }

    private async Task ConnectAgain(WebSocketClient broken)
    {
        (isBroken, IsCurrent) = (true, false);
        Changed?.Invoke();
        await Frame.DelayReal(PauseAfterBreak);
        if (socket == broken) Connect();
    }

    /// <summary>Applies a message of the feed. One that cannot be read changes nothing.</summary>
    internal void HandleWatchInfo(string json)
    {
        try
        {
            Apply(JsonWeb.Read<QuillnetWatchInfo>(json));
        }
        catch (JsonException failure)
        {
            Log.Warn($"The watch feed sent an unreadable message: {failure.Message}");
            return;
        }
        (isBroken, IsCurrent) = (false, true);
        Changed?.Invoke();
    }

    private void Apply(QuillnetWatchInfo message)
    {
        switch (message.eventType, message.data.ValueKind)
        {
            case ("init" or "create" or "update", JsonValueKind.Array):
                rooms.Clear();
                rooms.AddRange(JsonWeb.ReadEach<QuillnetRoom>(message.data.EnumerateArray().Where(IsShort)));
                break;
            case ("create" or "update", JsonValueKind.Object) when IsShort(message.data):
                var room = message.data.Deserialize<QuillnetRoom>(Json.Options)!;
                if (rooms.FindIndex(known => known.id == room.id) is >= 0 and var index) rooms[index] = room;
                else if (message.eventType == "create" && rooms.Count < MaxRooms) rooms.Add(room);
                break;
            case ("delete", JsonValueKind.String):
                var closed = message.data.Deserialize<string>(Json.Options);
                rooms.RemoveAll(known => known.id == closed);
                break;
            case (not ("init" or "create" or "update" or "delete"), _):
                Log.Warn("Unknown event type: " + message.eventType);
                break;
        }
    }

    private static bool IsShort(JsonElement room) => JsonMarshal.GetRawUtf8Value(room).Length <= MaxRoomBytes;
}
