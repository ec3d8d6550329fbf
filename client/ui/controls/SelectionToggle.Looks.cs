using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>The looks of both states, with a light for each.</summary>
public partial class SelectionToggle
{
    public const string LABEL_GO_ON = "On";
    public const string LABEL_GO_OFF = "Off";
    public const string LABEL_CG_HoverOn = "HoverOn";
    public const string LABEL_CG_HoverOff = "HoverOff";
    public const string LABEL_GO_ICONON = "IconOn";
    public const string LABEL_GO_ICONOFF = "IconOff";
    public const string LABEL_TXT_ON = "TextOn";
    public const string LABEL_TXT_OFF = "TextOff";

    private Label? textOn, textOff;
    private CanvasGroup? lightOn, lightOff;

    private Label? TextOn => textOn ??= GetElement<Label>(LABEL_TXT_ON);

    private Label? TextOff => textOff ??= GetElement<Label>(LABEL_TXT_OFF);

    private CanvasGroup? LightOn => lightOn ??= GetElement<CanvasGroup>(LABEL_CG_HoverOn);

    private CanvasGroup? LightOff => lightOff ??= GetElement<CanvasGroup>(LABEL_CG_HoverOff);

    /// <summary>Shows it as on. Whether it is stays as it was.</summary>
    public virtual void ToggleOn()
    {
        if (!isOn) ShowState(true);
    }

    public virtual void ToggleOff() => ShowState(false);

    public override void HoverOn()
    {
        if (hoverd) return;
        base.HoverOn();
        Light(isOn ? LightOn : LightOff, true);
    }

    public override void HoverOff(bool forced = false)
    {
        if (!hoverd) return;
        base.HoverOff();
        Light(isOn ? LightOn : LightOff, false);
    }

    public override void SetButtonText(string title)
    {
        base.SetButtonText(title);
        SetToggleText(title, title);
    }

    public virtual void SetToggleText(string titleOn, string titleOff)
    {
        if (TextOn is { } on) on.Text = titleOn;
        if (TextOff is { } off) off.Text = titleOff;
    }

    /// <summary>The first of its texts that says something.</summary>
    public override string GetButtonText()
    {
        if (base.GetButtonText() is { Length: > 0 } text) return text;
        if (TextOn?.Text is { Length: > 0 } on) return on;
        return TextOff?.Text ?? "";
    }

    /// <summary>Shows whether the toggle is on. The lights are for the one that the user means, not for all that are turned off with it.</summary>
    private void ShowState(bool on)
    {
        Light(SelectCursorOffset, hoverd);
        SetElementActive(LABEL_GO_ON, on);
        SetElementActive(LABEL_GO_OFF, !on);
        Light(on ? LightOff : LightOn, false);
        Light(on ? LightOn : LightOff, hoverd);
        SetElementActive(LABEL_GO_ICONON, on);
        SetElementActive(LABEL_GO_ICONOFF, !on);
    }
}
