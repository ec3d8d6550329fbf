/*
 * Binds the functions of a native library to typed pointers. The constructor asks the given
 * function for each name once and casts the address to the signature of its field; required names
 * go through the local Need, which throws when one is missing, so an object exists only if all of
 * those were found. NativeDuel then calls through the fields, with the duel's handle as the first
 * argument. Nothing checks a cast: a signature that differs from the library's compiles and goes
 * wrong only when called.
 */
namespace Corvane3.Rules;

/// <summary>The entry points of a native rules engine. Two of them are missing in older ones and are then 0.</summary>
internal sealed unsafe class NativeCalls
{
    public readonly delegate* unmanaged<nint, void> SetCardReader;
    public readonly delegate* unmanaged<nint, void> SetScriptReader;
    public readonly delegate* unmanaged<nint, void> SetMessageHandler;
    public readonly delegate* unmanaged<uint, nint> CreateDuel;
    /// <summary>
    /// May be null, so compare it with null before a call.
    /// </summary>
    public readonly delegate* unmanaged<uint*, nint> CreateDuelV2;
    public readonly delegate* unmanaged<nint, int, void> StartDuel;
    public readonly delegate* unmanaged<nint, void> EndDuel;
    public readonly delegate* unmanaged<nint, int, int, int, int, void> SetPlayerInfo;
    public readonly delegate* unmanaged<nint, uint, byte, byte, byte, byte, byte, void> NewCard;
    public readonly delegate* unmanaged<nint, uint, byte, byte, void> NewTagCard;
    /// <summary>
    /// May be null; NativeDuel.LoadScript tests for that and returns false. The text must end with
    /// a zero byte, as no length is passed.
    /// </summary>
    public readonly delegate* unmanaged<nint, byte*, int> PreloadScript;
    public readonly delegate* unmanaged<nint, int> Process;
    /// <summary>
    /// Takes no size for the buffer, so the caller must bring one that holds the longest batch;
    /// NativeDuel gives 0x10000 bytes.
    /// </summary>
    public readonly delegate* unmanaged<nint, byte*, int> GetMessage;
    public readonly delegate* unmanaged<nint, byte*, void> GetLogMessage;
    public readonly delegate* unmanaged<nint, byte*, void> SetResponseB;
    public readonly delegate* unmanaged<nint, uint, void> SetResponseI;
    public readonly delegate* unmanaged<nint, byte, byte, byte, int, byte*, int, int> QueryCard;
    public readonly delegate* unmanaged<nint, byte, byte, int> QueryFieldCount;
    public readonly delegate* unmanaged<nint, byte, byte, int, byte*, int, int> QueryFieldCard;
    public readonly delegate* unmanaged<nint, byte*, int> QueryFieldInfo;

    /// <summary>The function gives 0 for a name that the library does not have.</summary>
    public NativeCalls(Func<string, nint> find)
    {
        SetCardReader = (delegate* unmanaged<nint, void>)Need("set_card_reader");
        SetScriptReader = (delegate* unmanaged<nint, void>)Need("set_script_reader");
        SetMessageHandler = (delegate* unmanaged<nint, void>)Need("set_message_handler");
        CreateDuel = (delegate* unmanaged<uint, nint>)Need("create_duel");
        // Looked up without Need, so a library that lacks it still loads and the field becomes
        // null.
        CreateDuelV2 = (delegate* unmanaged<uint*, nint>)find("create_duel_v2");
        StartDuel = (delegate* unmanaged<nint, int, void>)Need("start_duel");
        EndDuel = (delegate* unmanaged<nint, void>)Need("end_duel");
        SetPlayerInfo = (delegate* unmanaged<nint, int, int, int, int, void>)Need("set_player_info");
        NewCard = (delegate* unmanaged<nint, uint, byte, byte, byte, byte, byte, void>)Need("new_card");
        NewTagCard = (delegate* unmanaged<nint, uint, byte, byte, void>)Need("new_tag_card");
        PreloadScript = (delegate* unmanaged<nint, byte*, int>)find("preload_script");
        Process = (delegate* unmanaged<nint, int>)Need("process");
        GetMessage = (delegate* unmanaged<nint, byte*, int>)Need("get_message");
        GetLogMessage = (delegate* unmanaged<nint, byte*, void>)Need("get_log_message");
        SetResponseB = (delegate* unmanaged<nint, byte*, void>)Need("set_responseb");
        SetResponseI = (delegate* unmanaged<nint, uint, void>)Need("set_responsei");
        QueryCard = (delegate* unmanaged<nint, byte, byte, byte, int, byte*, int, int>)Need("query_card");
        QueryFieldCount = (delegate* unmanaged<nint, byte, byte, int>)Need("query_field_count");
        QueryFieldCard = (delegate* unmanaged<nint, byte, byte, int, byte*, int, int>)Need("query_field_card");
        QueryFieldInfo = (delegate* unmanaged<nint, byte*, int>)Need("query_field_info");

        // Passes on an address other than 0. For a 0 it throws with the missing name, which stops
        // the constructor at the first gap instead of leaving a null pointer to be called later.
        nint Need(string name) =>
            find(name) is not 0 and var entry ? entry : throw new NativeEngineException($"The library is no rules engine: it has no \"{name}\".");
    }
}
