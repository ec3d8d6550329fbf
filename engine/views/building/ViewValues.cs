using Corvane3.Engine.Layout;

namespace Corvane3.Engine.Views;

/// <summary>Keeps what a file says about its node for later: the values of both layouts, and the texts as written.</summary>
public sealed class ViewValues : PropertyOverrider
{
    private bool isMobile;

    public List<ViewValue> Values { get; set; } = [];

    public ViewTexts Texts { get; set; } = new();

    public override void DefaultOverride() => Write(mobile: false);

    public override void MobileOverride() => Write(mobile: true);

    /// <summary>Translates the source texts anew, but for those that code has replaced.</summary>
    public void Retranslate()
    {
        foreach (var value in Values)
            if (value.Field is { IsText: true } && value.IsAsWritten) value.Write(isMobile, Texts);
    }

    private void Write(bool mobile)
    {
        isMobile = mobile;
        foreach (var value in Values)
            if (value.IsDouble) value.Write(mobile, Texts);
    }
}
