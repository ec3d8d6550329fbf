using System.Collections.Concurrent;
using System.Text;
using System.Text.Json.Nodes;
using Corvane3.Net;

namespace Corvane3.StandIn;

/// <summary>The accounts of the stand-in platform. The first sign-in of a name creates its account, with the password given.</summary>
public sealed class StandInAccounts(string address)
{
    private readonly ConcurrentDictionary<string, StandInUser> users = [];
    private int lastId = 1000;

    /// <summary>Raised before an account is first used.</summary>
    public event Action<StandInUser>? Created;

    public StandInUser? Find(string? name) => users.GetValueOrDefault(name ?? "");

    public StandInUser? WithToken(string? token) => users.Values.FirstOrDefault(user => user.Token == token);

    public StandInUser? WithBasicHeader(string? header) =>
        users.Values.FirstOrDefault(user => header == "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes($"{user.Name}:{user.Secret}")));

    /// <summary>All avatars have the same file name, as on many real sites.</summary>
    public static string AvatarPath(StandInUser user) => $"/avatars/{user.Id}/avatar.png";

    public StandInReply SignIn(JsonObject request)
    {
        var (name, password) = ((string?)request["account"] ?? "", (string?)request["password"] ?? "");
        var user = name == "" || password == "" ? null : users.GetOrAdd(name, _ => Create(name, password));
        return user?.Password == password
            ? new StandInReply(new { user = Info(user), token = user.Token })
            : new StandInReply(new { message = "Wrong name or password." }, 400);
    }

    public StandInReply Authenticate(string? header) =>
        WithToken(header?.Replace("Bearer ", "")) is { } user ? new StandInReply(Info(user, user.Secret)) : StandInReply.Unauthorized;

    public StandInReply Record(string name) => Find(name) is { } user ? new StandInReply(new { user = Info(user) }) : StandInReply.NotFound;

    /// <summary>Sample figures: the stand-in counts no results.</summary>
    public StandInReply Statistics(string? name) => Find(name) is null ? StandInReply.NotFound : new StandInReply(new QuillnetUserExp
    {
        exp = 340, pt = 1180, athletic_win = 21, athletic_all = 36, athletic_wl_ratio = "58.33", arena_rank = 112, entertain_all = 54, exp_rank = 870,
    });

    private StandInUser Create(string name, string password)
    {
        var user = new StandInUser(Interlocked.Increment(ref lastId), name, password);
        Created?.Invoke(user);
        return user;
    }

    private object Info(StandInUser user, int u16Secret = 0) =>
        new { id = user.Id, username = user.Name, name = user.Name, avatar = address + AvatarPath(user), u16Secret };
}
