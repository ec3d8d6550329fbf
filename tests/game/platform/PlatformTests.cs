using System.Collections.Concurrent;
using System.Net.WebSockets;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Server;
using Corvane3.StandIn;

namespace Corvane3.Tests.Game;

public sealed class PlatformTests : IDisposable
{
    /// <summary>
    /// Initializers run in the order written and before the constructor body, so the loop and the
    /// platform exist when the device starts its client.
    /// </summary>
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly StandInPlatform platform = new(ArcanServer.CreateServer);
    private readonly PlatformDevice device;

    public PlatformTests() => device = new PlatformDevice(platform);

    /// <summary>
    /// Read from the device at each use, because a restart of the device replaces its client.
    /// </summary>
    private Quillnet Client => device.Client;

    /// <summary>
    /// The reverse of the order of creation: the client stops while the platform and the loop it
    /// works with are still there.
    /// </summary>
    public void Dispose()
    {
        device.Dispose();
        platform.Dispose();
        loop.Dispose();
    }

    [Fact]
    public void The_token_signs_in_again_until_it_expires_and_no_secret_is_written_in_the_clear()
    {
        var written = new ConcurrentQueue<string>();
        using var listener = Log.Listen(line => written.Enqueue(line.Text));
        Assert.True(device.Login());
        Assert.True(device.Run(Client.TokenIn));
        var user = platform.Accounts.Find("Ann")!;
        // These must stay out of the log, the notices and the files: the token, the password and
        // the account's secret.
        string[] secrets = [user.Token, PlatformDevice.Password, $"{user.Secret}"];

        var intact = platform.Intercept;
        // The error reply carries the secrets in its body, so a client that logs or shows the body
        // of a failed answer is caught below.
        platform.Intercept = (_, _) => Task.FromResult(new StandInReply(secrets, 500));
        Assert.Null(device.Run(() => Client.GetMatchInfo(Quillnet.Ranked)));
        Assert.False(device.Run(Client.TokenIn));
        platform.Intercept = intact;
        // Succeeds without a new login, which shows that the error 500 didn't make the client drop
        // its token.
        Assert.True(device.Run(Client.TokenIn));

        // Saved first, so that the search also covers the configuration as it is on disk. The
        // files are read only when the assertion runs through them.
        Config.Save();
        var files = Directory.GetFiles(device.Folder.Data.Root, "*", SearchOption.AllDirectories).Select(File.ReadAllText);
        Assert.DoesNotContain(files.Concat(written).Concat(device.Notices), text => secrets.Any(text.Contains));

        // The platform now knows another token, so the stored one is refused. The client must then
        // say so and forget it.
        user.Token = "another";
        Assert.False(device.Run(Client.TokenIn));
        Assert.Equal("Your Quillnet sign-in has expired. Please sign in again.", device.Notices[^1]);
        AssertNoTokenIsStored();
    }

    [Fact]
    public void A_token_in_the_configuration_is_taken_over_and_a_logout_forgets_it()
    {
        device.Login();
        Client.Logout();
        // Puts a readable token where the client looks for one to take over. The logout before it
        // makes sure that no other stored token can explain the sign-in that follows.
        Config.Set(GameOptions.QuillnetToken, platform.Accounts.Find("Ann")!.Token);
        Assert.True(device.Run(Client.TokenIn));
        Assert.Equal("0", Config.Get(GameOptions.QuillnetToken));
        // The option is already back to "0", so this sign-in proves that the token was kept
        // elsewhere and not just used once.
        Assert.True(device.Run(Client.TokenIn));
        Client.Logout();
        AssertNoTokenIsStored();
    }

    [Fact]
    public void A_failed_login_says_why()
    {
        device.Login();
        Assert.False(device.Login(password: "guess"));
        platform.Intercept = (_, _) => Task.FromResult(StandInReply.Cut);
        Assert.False(device.Login());
        // The exact list also proves that the successful login at the start gave no notice.
        Assert.Equal(["Sign-in failed: Wrong name or password.", "Sign-in failed: Check your connection"], device.Notices);
        // The account of the first login is gone too: a failed login doesn't leave the earlier one
        // signed in.
        Assert.Equal((null, false), (Client.account, Client.IsSigningIn));
    }

    [Fact]
    public void A_stored_sign_in_waits_for_the_platform_and_says_so_once()
    {
        device.Login();
        var intact = platform.Intercept;
        platform.Intercept = (_, _) => Task.FromResult(StandInReply.Cut);
        // Two attempts fail, but Assert.Single below allows one notice for both.
        for (var attempt = 0; attempt < 2; attempt++) Assert.False(device.Run(Client.TokenIn));
        Assert.Equal((true, false), (Client.IsWaiting, Client.IsSigningIn));
        Assert.StartsWith("Couldn't sign in to Quillnet.", Assert.Single(device.Notices));

        platform.Intercept = intact;
        Assert.True(device.Run(Client.TokenIn));
        Assert.False(Client.IsWaiting);
    }

    /// <summary>
    /// The refused token has to be the last case, as it ends the sign-in that the other cases rely
    /// on. Notices ending in "(" are followed by details, so only their start is compared.
    /// </summary>
    [Fact]
    public void Only_an_account_that_is_not_confirmed_asks_for_a_new_sign_in()
    {
        (StandInReply Reply, string Notice, bool StaysSignedIn)[] cases =
        [
            (StandInReply.Cut, "Quillnet can't be reached. (", true),
            (new(new { }, 503), "Quillnet can't be reached. (", true),
            (new(new { id = 1 }), "Quillnet didn't confirm your account. Please sign in again. (", true),
            (StandInReply.Unauthorized, "Your Quillnet sign-in has expired. Please sign in again.", false),
        ];
        device.Login();
        foreach (var (reply, notice, staysSignedIn) in cases)
        {
            platform.Intercept = (_, _) => Task.FromResult(reply);
            Assert.Null(device.Run(() => Client.GetMatchInfo(Quillnet.Ranked)));
            Assert.StartsWith(notice, device.Notices[^1]);
            Assert.Equal(staysSignedIn, Client.account is not null);
        }
        // One notice for each case, so no failure is reported twice.
        Assert.Equal(cases.Length, device.Notices.Count);
    }

    [Fact]
    public void A_canceled_search_leaves_the_queue_and_two_players_get_one_room()
    {
        using var other = new PlatformDevice(platform);
        device.Login("Ann");
        other.Login("Ben");
        var matches = new List<QuillnetMatchInfo>();
        Client.Matching.Matched += matches.Add;
        other.Client.Matching.Matched += matches.Add;

        Client.Matching.Toggle(Quillnet.Casual);
        // Waits until the platform has queued the player. Otherwise the second Toggle could cancel
        // a search that never arrived, and the count of 0 would prove nothing.
        Until(() => platform.Arena.WaitingCount == 1);
        Client.Matching.Toggle(Quillnet.Casual);
        Until(() => platform.Arena.WaitingCount == 0);

        Client.Matching.Toggle(Quillnet.Casual);
        // Toggling another arena during a search switches to it. Ben waits only in Ranked, so a
        // match shows that Ann really moved there.
        Client.Matching.Toggle(Quillnet.Ranked);
        other.Client.Matching.Toggle(Quillnet.Ranked);
        Until(() => matches.Count == 2);
        // Each client reports its own match, so the list holds two, and the same port and password
        // mean that both were sent to one room.
        Assert.Equal((matches[0].port, matches[0].password), (matches[1].port, matches[1].password));
        Assert.Equal((null, null), (Client.Matching.Arena, Client.Matching.FailedArena));
    }

    [Fact]
    public void A_failed_search_is_told_for_a_while_or_until_the_next_one()
    {
        device.Login();
        platform.Intercept = (_, _) => Task.FromResult(StandInReply.NotFound);
        Fail();
        // The failure is still shown after 5 seconds and gone after 10.
        loop.Advance(seconds: 5);
        Assert.Equal(Quillnet.Ranked, Client.Matching.FailedArena);
        loop.Advance(seconds: 5);
        Assert.Null(Client.Matching.FailedArena);

        Fail();
        Client.Matching.Toggle(Quillnet.Casual);
        // Checked without stepping the loop: starting a search clears the old failure at once.
        Assert.Equal((Quillnet.Casual, null), (Client.Matching.Arena, Client.Matching.FailedArena));

        void Fail()
        {
            Client.Matching.Toggle(Quillnet.Ranked);
            Until(() => Client.Matching.Arena is null);
            Assert.Equal(Quillnet.Ranked, Client.Matching.FailedArena);
        }
    }

    /// <summary>
    /// Starts from rooms a and b and lists each room as id and title. A list replaces all rooms,
    /// also in an update, and its unusable entries are dropped one by one. An update of an unknown
    /// room, an init without a list, a delete without a usable id and text that isn't JSON change
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("""{"event":"create","data":{"id":"c"}}""", "a b c")]
    [InlineData("""{"event":"update","data":{"id":"a","title":"!"}}""", "a! b")]
    [InlineData("""{"event":"update","data":{"id":"c"}}""", "a b")]
    [InlineData("""{"event":"update","data":[{"id":"c"},null]}""", "c")]
    [InlineData("""{"event":"init","data":{"id":"c"}}""", "a b")]
    [InlineData("""{"event":"init","data":[{"id":"c"},7,{"users":[{"username":"\ud800"}]},{"id":"d"}]}""", "c d")]
    [InlineData("""{"event":"delete","data":"a"}""", "b")]
    [InlineData("""{"event":"delete","data":1}""", "a b")]
    [InlineData("""{"event":"delete","data":"\ud800"}""", "a b")]
    [InlineData("""{"event":"ping"}""", "a b")]
    [InlineData("<html>", "a b")]
    public void A_feed_message_changes_the_rooms_to(string message, string expected)
    {
        Client.Watch.HandleWatchInfo("""{"event":"init","data":[{"id":"a"},{"id":"b"}]}""");
        Client.Watch.HandleWatchInfo(message);
        Assert.Equal(expected, string.Join(' ', Client.Watch.Rooms.Select(room => room.id + room.title)));
    }

    [Fact]
    public void A_feed_message_with_rooms_without_end_changes_nothing()
    {
        Client.Watch.HandleWatchInfo("""{"event":"init","data":[{"id":"a"}]}""");
        // Unlike single bad entries, which are skipped, too many rooms void the whole message, so
        // room a survives instead of being replaced.
        Client.Watch.HandleWatchInfo($$"""{"event":"init","data":[{{string.Join(',', Enumerable.Repeat("{}", 200_000))}}]}""");
        Assert.Equal("a", Assert.Single(Client.Watch.Rooms).id);
    }

    [Fact]
    public void A_feed_cannot_fill_the_memory_room_by_room()
    {
        Client.Watch.HandleWatchInfo("""{"event":"init","data":[{"id":"a"}]}""");
        // A title of a million characters is refused both as a single room and inside a list. In
        // the list it takes the whole message with it.
        var endless = $$"""{"id":"b","title":"{{new string('!', 1_000_000)}}"}""";
        foreach (var data in new[] { endless, $$"""[{"id":"a"},{{endless}}]""" })
        {
            Client.Watch.HandleWatchInfo($$"""{"event":"create","data":{{data}} }""");
            Assert.Equal("a", Assert.Single(Client.Watch.Rooms).id);
        }
        // The ids all differ, so without a limit there would be 20,001 rooms. The range leaves the
        // exact limit open.
        for (var i = 0; i < 20_000; i++) Client.Watch.HandleWatchInfo($$"""{"event":"create","data":{"id":"{{i}}"} }""");
        Assert.InRange(Client.Watch.Rooms.Count, 5_000, 10_000);
    }

    [Fact]
    public void A_feed_that_breaks_says_so_and_connects_again()
    {
        var isUp = false;
        using var server = new StubServer(async context =>
        {
            // Returning without accepting the socket makes the connection fail. The flag is read
            // at each request, so setting it later lets the next attempt through.
            if (!isUp) return;
            using var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
            await socket.SendAsync("""{"event":"init","data":[]}"""u8.ToArray(), WebSocketMessageType.Text, true, default);
            // Holds the connection open until the client closes it. Returning here would dispose
            // the socket and break the feed again.
            await socket.ReceiveAsync(new byte[1], default);
        });
        var feed = new WatchFeed(server.Address.Replace("http", "ws"));
        var heard = new List<bool>();
        feed.Changed += () => heard.Add(feed.IsOpen);
        feed.Open();
        Until(() => !feed.IsOpen);
        // Open reports the feed as open before the connection stands, and the failure then reports
        // it as closed.
        Assert.Equal([true, false], heard);

        isUp = true;
        // Open isn't called again, so the feed has to retry by itself.
        Until(() => feed.IsCurrent);
        Assert.True(feed.IsOpen);
        feed.Close();
    }

    [Fact]
    public void Room_passwords_pack_and_scramble_their_options()
    {
        var passwords = new RoomPasswords(new RoomKeys(Modulus: 1000, Offset: 0x100), secret: 5001);
        var options = new QuillnetRoomOptions { duel_rule = 5, mode = 1, no_check_deck = true, start_lp = 8000, start_hand = 5, draw_count = 1 };
        Assert.Equal("D03000000000 room", Plain(passwords.Join("room", isPrivate: false)));
        // The six bytes add up to 256, as 1C+2A+0A+40+1F+51 does, and D0+30 above. 40 1F is the
        // 8000 of start_lp, low byte first, and 51 holds start_hand 5 and draw_count 1.
        Assert.Equal("1C2A0A401F51 7", Plain(passwords.Create(options, "7", isPrivate: true)));

        // The first 8 characters are Base64 for exactly 6 bytes. With the keys above, XOR with 1
        // unscrambles them, and the rest of the password is plain text.
        static string Plain(string password) =>
            $"{Convert.ToHexString([.. Convert.FromBase64String(password[..8]).Select(value => (byte)(value ^ 1))])} {password[8..]}";
    }

    [Fact]
    public void A_cached_file_is_fetched_once_and_a_broken_one_replaces_nothing()
    {
        const string apps = """[{"id":"other","news": []},{"id":"zephyro","news":{"zh-CN":[{"title":"Fog"}]}}]""";
        platform.Publish("/apps.json", apps);
        platform.Publish("/zephyro-vexillum/lflist.conf", "!Oil\n$oil 100\n");
        platform.Publish("/api/v0/idChangelog.jsonp", """{"201":202}""");
        loop.Await(Client.Files.InitializeAsync());
        loop.Await(Client.Files.InitializeAsync());
        // Three files and two calls give three requests, so the second call fetched nothing.
        Assert.Equal(3, platform.Requests.Count(request => request.StartsWith("GET", StringComparison.Ordinal)));

        foreach (var path in platform.Files.Keys) platform.Publish(path, "<html>Sign in to this network</html>");
        // A new service has nothing in memory, as after a restart, so the news it shows must come
        // from the copy kept on disk.
        var nextRun = new OnlineService(Client.Addresses);
        loop.Await(nextRun.InitializeAsync());
        Assert.Equal("Fog", Assert.Single(nextRun.quillnetNews!.ForPlayer()).title);
        Assert.Equal("Oil", device.Folder.Data.GameData.Banlists.CurrentCredit.Name);
        Assert.DoesNotContain("html", device.Folder.Read("Data/lflist_vexillum.conf") + device.Folder.Read("Data/idChangelog.jsonp"));
        // Fixed numbers, because the keys must be the same in each run, which string.GetHashCode
        // doesn't promise. Other numbers would orphan the ETags already stored.
        Assert.Equal(("ETag_1099313834", "ETag_371857150"), (OnlineService.GetLocalETagKey("abc"), OnlineService.GetLocalETagKey("")));
    }

    /// <summary>
    /// A host without a scheme gets https, and the sign-in also gets port 444 unless a port is
    /// given. A scheme in the setting is kept as it is, without an added port. An empty setting
    /// gives empty addresses.
    /// </summary>
    [Theory]
    [InlineData("", "", "")]
    [InlineData("moor.example", "https://moor.example:444/accounts/signin", "https://moor.example")]
    [InlineData("moor.example:81", "https://moor.example:81/accounts/signin", "https://moor.example:81")]
    [InlineData("http://moor.example/", "http://moor.example/accounts/signin", "http://moor.example")]
    public void Secrets_travel_by_https_unless_the_setting_says_otherwise(string setting, string login, string cloud)
    {
        var addresses = new PlatformAddresses(new ExternalServices { PlatformApi = setting, DeckCloud = setting });
        Assert.Equal((login, cloud), (addresses.loginUrl, addresses.DeckCloud));
    }

    /// <summary>
    /// Only the host is exchanged, the path stays. An address that isn't a web page, or none at
    /// all, gives null.
    /// </summary>
    [Theory]
    [InlineData("https://old.example/t/1", "https://new.example/t/1")]
    [InlineData("file:///bin/sh", null)]
    [InlineData(null, null)]
    public void A_news_item_opens_only_web_pages(string? url, string? expected)
    {
        var addresses = new PlatformAddresses(new ExternalServices { NewsHost = "old.example", NewsHostNow = "new.example" });
        Assert.Equal(expected, addresses.NewsPage(new News { url = url }));
    }

    /// <summary>
    /// With a platform on https, http becomes https. Port 80 is dropped, as it is the default of
    /// http and would be wrong for https, while 8080 stays. User info, query and escapes are kept.
    /// With a platform on http, the address stays as it is.
    /// </summary>
    [Theory]
    [InlineData("moor.example", "http://192.168.1.1/reboot?now=1", "https://192.168.1.1/reboot?now=1")]
    [InlineData("moor.example", " HTTP://192.168.1.1:8080/", "https://192.168.1.1:8080/")]
    [InlineData("moor.example", "http://:a@pictures.example:80/", "https://:a@pictures.example/")]
    [InlineData("moor.example", "https://pictures.example/a%20b.png", "https://pictures.example/a%20b.png")]
    [InlineData("http://moor.example", "http://moor.example/a.png", "http://moor.example/a.png")]
    public void Pictures_that_users_name_are_fetched_as_securely_as_the_platform(string platform, string address, string expected) =>
        Assert.Equal(expected, new PlatformAddresses(new ExternalServices { PlatformApi = platform }).Picture(address));

    private void Until(Func<bool> condition) => WaitUntil(condition, () => loop.Step());

    private void AssertNoTokenIsStored()
    {
        // Cleared first, since earlier sign-ins are recorded too. A sign-in that fails without any
        // request shows that the client had no token to send, not that the platform refused one.
        platform.Requests.Clear();
        Assert.False(device.Run(Client.TokenIn));
        Assert.Empty(platform.Requests);
    }
}
