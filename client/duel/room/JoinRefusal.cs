using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromServer;

namespace Corvane3.UI;

/// <summary>What a server says against a join, just before it hangs up on us. The player hears of it when the join has failed.</summary>
internal sealed class JoinRefusal
{
    private const int FirstText = 1403, WrongPassword = 1, LastCode = 2;

    private string? reason;

    /// <summary>The room whose password the player is to be asked for.</summary>
    private JoinRequest? lockedRoom;

    /// <summary>The last join with a password that the player was asked for.</summary>
    private JoinRequest? guess;

    private static DuelConnection Connection => Program.instance.Link.Connection;

    /// <summary>
    /// Comes before the next join. Otherwise a server that had asked for a password, and then let us in, would get the one that the player types for the next
    /// room.
    /// </summary>
    public void Forget() => (reason, lockedRoom) = (null, null);

    public void Note(ErrorMsg error)
    {
        if (error.Kind == ErrorKind.Version)
        {
            Log.Info($"ERROR 4: {error.Code}");
            Note(Loc.Text("That host runs another version of the game."));
        }
        else if (error.Code == WrongPassword && Connection.Joining is { } room && (room.Password == "" || room == guess)) lockedRoom = room;
        else if (error.Code is >= 0 and <= LastCode) Note(StringHelper.GetUnsafe(FirstText + error.Code));
    }

    /// <summary>Asks for the password that was missing, or tells what the server had said.</summary>
    /// <param name="otherwise">What to tell if it had said nothing.</param>
    public void Tell(string otherwise)
    {
        if (lockedRoom is not { } room)
        {
            Notify.Warn(reason ?? otherwise);
            return;
        }
        if (room == guess) Notify.Warn(StringHelper.GetUnsafe(FirstText + WrongPassword));
        Program.instance.ui_.Prompt(Loc.Text("Room Password"), "", typed => DuelLauncher.JoinRemote(guess = room with { Password = typed }));
    }

    /// <summary>What comes outside of a join is told at once.</summary>
    private void Note(string text)
    {
        if (Connection.IsWaitingForSeat) reason = text;
        else Notify.Warn(text);
    }
}
