using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>Signing in and out, and the secret that proves the user to the match service and the duel server.</summary>
public sealed partial class Quillnet
{
    private CancellationTokenSource session = new();

    /// <summary>Raised when <see cref="account"/>, <see cref="IsSigningIn"/> or <see cref="IsWaiting"/> has changed.</summary>
    public event Action? AccountChanged;

    /// <summary>Null while signed out.</summary>
    public QuillnetAccount? account { get; private set; }

    public bool IsSigningIn { get; private set; }

    /// <summary>The stored sign-in got no answer. It stays true while <see cref="TokenIn"/> tries again.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>The last password was neither accepted nor refused.</summary>
    public bool IsPasswordOpen { get; private set; }

    /// <summary>Canceled by the next login or logout, so that nothing of a former account arrives late.</summary>
    public CancellationToken Session => session.Token;

    /// <summary>Signs in, stores the token and starts the deck sync. On false the player has been told why.</summary>
    public async Task<bool> Login(string name, string password)
    {
        var headers = Addresses.Site == "" ? [] : new Dictionary<string, string> { ["Origin"] = Addresses.Site, ["Referer"] = Addresses.Site + "/" };
        (IsWaiting, IsPasswordOpen) = (false, false);
        var reply = await SignIn<QuillnetAccount>(JsonWeb.Call(Addresses.loginUrl, headers, Json.Compact(new { account = name, password })));
        if (reply.WasCanceled) return false;
        if (reply.Value is not { user: { id: not 0, username: not null }, token.Length: > 0 } signedIn)
        {
            var refusal = JsonWeb.TryRead<QuillnetMessage>(reply.Result.Text)?.message;
            IsPasswordOpen = refusal is null;
            Notify.Warn(Loc.Text("Sign-in failed: ") + (refusal ?? Loc.Text("Check your connection")));
            return FinishSignIn(null);
        }
        LoginToken.Store(signedIn.token);
        return FinishSignIn(signedIn);
    }

    /// <summary>Signs in with the stored token, if there is one. An expired token is forgotten. Only the first try reports that there is no answer.</summary>
    public async Task<bool> TokenIn()
    {
        if (!IsSetUp || LoginToken.Read() is not { } token) return false;
        var reply = await SignIn<QuillnetUserInfo>(AuthCall(token));
        if (reply.WasCanceled) return false;
        if (reply.Value is { id: not 0, username: not null } user) return FinishSignIn(new QuillnetAccount { user = user, token = token });
        if (HasExpired(reply.Result) || IsWaiting) return false;
        IsWaiting = true;
        Notify.Problem($"{Loc.Text("Couldn't sign in to Quillnet.")} {reply.Error}".TrimEnd());
        return FinishSignIn(null);
    }

    public void Logout()
    {
        LoginToken.Clear();
        EndSession();
        IsWaiting = false;
        AccountChanged?.Invoke();
    }

    /// <summary>Fetches the secret for each use; it is never stored. If it returns null, the player has been told why, unless it was canceled.</summary>
    private async Task<int?> GetUserU16SecretAsync(CancellationToken token)
    {
        if (account is null) return Fail("No account info");
        var reply = await JsonWeb.Send<AuthResponse>(AuthCall(account.token), token);
        if (reply.WasCanceled) return null;
        if (HasExpired(reply.Result)) return null;
        if (reply.Value is { u16Secret: not 0 and var secret }) return secret;
        if (reply.Result.Succeeded) return Fail("no secret or invalid response");
        Notify.Warn(Loc.Text("Quillnet can't be reached. ([?])", reply.Error));
        return null;

        static int? Fail(string reason)
        {
            Notify.Warn(Loc.Text("Quillnet didn't confirm your account. Please sign in again. ([?])", reason));
            return null;
        }
    }

    /// <summary>Signs out if the platform no longer takes the token.</summary>
    private bool HasExpired(WebResult result)
    {
        if (!result.Text.Contains("Authentication Error", StringComparison.Ordinal)) return false;
        Logout();
        Notify.Warn(Loc.Text("Your Quillnet sign-in has expired. Please sign in again."));
        return true;
    }

    private WebCall AuthCall(string token) => JsonWeb.Call(Addresses.authUrl, new() { ["Authorization"] = "Bearer " + token });

    private Task<JsonReply<T>> SignIn<T>(WebCall call) where T : class
    {
        EndSession();
        if (!IsWaiting)
        {
            IsSigningIn = true;
            AccountChanged?.Invoke();
        }
        return JsonWeb.Send<T>(call, Session);
    }

    private bool FinishSignIn(QuillnetAccount? signedIn)
    {
        (account, IsSigningIn, IsWaiting) = (signedIn, false, IsWaiting && signedIn is null);
        AccountChanged?.Invoke();
        if (signedIn is not null) Decks.SyncDecks().Forget();
        return signedIn is not null;
    }

    private void EndSession()
    {
        var ended = session;
        (session, account, IsSigningIn) = (new CancellationTokenSource(), null, false);
        ended.Cancel();
        Matching.Cancel();
        Watch.Close();
        Decks.ForgetDecks();
    }

    private sealed class AuthResponse
    {
        public int u16Secret { get; init; }
    }
}
