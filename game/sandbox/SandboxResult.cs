using Corvane3;

namespace Kestrel.Sandbox;

/// <summary>How an operation of the sandbox went, in words for the player.</summary>
public readonly record struct SandboxResult(bool ok, string message)
{
    public static SandboxResult Ok(string english, params object[] values) => new(true, Loc.Text(english, values));

    /// <summary>Makes a failed result, and raises the message as a warning.</summary>
    public static SandboxResult Fail(string english, params object[] values)
    {
        var message = Loc.Text(english, values);
        SandboxState.Warn(message);
        return new(false, message);
    }

    public override string ToString() => Loc.Text(ok ? "OK — {0}" : "REFUSED — {0}", message);
}
