using System.Text;
using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>The client of the online platform. Use it on the main thread. Failures are results; the player has been told where it says so.</summary>
public sealed partial class Quillnet : IDisposable
{
    public const string Ranked = "athletic";
    public const string Casual = "entertain";

    /// <summary>Longer ones reach no web server.</summary>
    private const int MaxAvatarAddress = 4096;

    private readonly RoomKeys roomKeys;

    public Quillnet(DataFolder folder)
    {
        Addresses = new PlatformAddresses(folder.Services);
        roomKeys = folder.Services.PlatformRoomKeys ?? new RoomKeys();
        Decks = new OnlineDeck(this, folder);
        Watch = new WatchFeed(Addresses.athleticWatchUrl);
        Matching = new Matchmaker(this);
        Files = new OnlineService(Addresses);
    }

    public PlatformAddresses Addresses { get; }

    /// <summary>False until "Data/Services.json" names a platform.</summary>
    public bool IsSetUp => Addresses.loginUrl != "";

    public OnlineDeck Decks { get; }

    public WatchFeed Watch { get; }

    public Matchmaker Matching { get; }

    public OnlineService Files { get; }

    /// <summary>Waits without a limit for an opponent. Null on a failure, and once canceled.</summary>
    public async Task<QuillnetMatchInfo?> GetMatchInfo(string arena, CancellationToken token = default)
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(token, Session);
        if (await GetUserU16SecretAsync(wanted.Token) is not { } secret) return null;
        var credentials = Convert.ToBase64String(Encoding.UTF8.GetBytes(FormattableString.Invariant($"{account!.user.username}:{secret}")));
        var call = JsonWeb.Call(Addresses.matchUrl(arena), new() { ["Authorization"] = "Basic " + credentials }, body: "", hasTimeout: false);
        var match = await Fetch<QuillnetMatchInfo>(call, $"{arena} Match error: ", wanted.Token);
        return match is { address.Length: > 0, port: > 0 and <= ushort.MaxValue } ? match : null;
    }

    public async Task<QuillnetUserExp?> GetExp() =>
        account is null ? null : await Fetch<QuillnetUserExp>(JsonWeb.Call(Addresses.expUrl(account.user.username)), "Failed to get Exp: ", Session);

    /// <summary>The address of any user's avatar; null if there is none.</summary>
    public async Task<string?> GetAvatarAddress(string userName, CancellationToken token = default) =>
        (await Fetch<QuillnetRoomUserInfo>(JsonWeb.Call(Addresses.userUrl(userName)), "Failed to get user: ", token))?.user?.avatar
            is { Length: <= MaxAvatarAddress } address ? address : null;

    /// <summary>Null without the user's secret; the player has been told.</summary>
    public async Task<string?> GetJoinRoomPassword(string roomId, bool isPrivate) => (await Passwords())?.Join(roomId, isPrivate);

    /// <inheritdoc cref="GetJoinRoomPassword"/>
    [Contract] public async Task<string?> GetCreateRoomPasswd(QuillnetRoomOptions options, string roomId, bool isPrivate) =>
        (await Passwords())?.Create(options, roomId, isPrivate);

    [Contract] public int GetPrivateRoomID(int externalId) => externalId ^ roomKeys.PrivateRoomMask;

    /// <summary>Ends all requests. The stored token stays for the next run.</summary>
    public void Dispose()
    {
        EndSession();
        Decks.Dispose();
    }

    private async Task<RoomPasswords?> Passwords() => await GetUserU16SecretAsync(Session) is { } secret ? new RoomPasswords(roomKeys, secret) : null;

    private static async Task<T?> Fetch<T>(WebCall call, string failureText, CancellationToken token) where T : class
    {
        var reply = await JsonWeb.Send<T>(call, token);
        if (!reply.Succeeded && !reply.WasCanceled) Log.Warn(failureText + reply.Error);
        return reply.Value;
    }
}
