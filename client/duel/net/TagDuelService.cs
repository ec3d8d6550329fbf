using Corvane3.Loop;

namespace Corvane3;

/// <summary>The AI seats of a tag room. The player adds them one by one in the classic room.</summary>
public static class TagDuelService
{
    /// <summary>Ends the AI seats that a tag room still has, loading or playing.</summary>
    public static void Cancel()
    {
        var (room, ai) = (Program.instance.room, Program.instance.Link.Ai);
        if (!room.State.IsTag || ai.Running == 0) return;
        Log.Info($"Tag duel: canceled in phase \"{(room.HasBegun ? "dueling" : "seating")}\".");
        ai.StopAll();
    }
}
