using System.Globalization;
using Corvane3.Engine.Elements;
using LumoSystem.ElementSystem;

namespace Corvane3.Tools.Lab;

/// <summary>Every element and control of the interface on a few pages, to be looked at and used by mouse, keys or pad.</summary>
public sealed class Gallery : ElementObjectManager
{
    private int presses;

    /// <summary>Shows the page of a tab that was turned on, and hides that of one that was turned off.</summary>
    public void Turn(string page) => GetElement("Page" + page)!.Active = GetElement<Toggle>("Tab" + page)!.IsOn;

    public void Count() => Say("Pressed", $"Pressed {++presses} {(presses == 1 ? "time" : "times")}");

    public void ShowVolume(float value) => Say("Volume", $"{value * 100:0} %");

    public void ShowSeats(float value) => Say("Seats", value.ToString(CultureInfo.InvariantCulture));

    public void Greet(string name) => Say("Greeting", name.Length > 0 ? $"Welcome, {name}." : "Nobody is here.");

    public void Choose(string what) => Say("Chosen", what);

    public void Catch() => Say("Caught", "Caught in the swing");

    public void ShowSheet() => GetElement<TweenPanelManager>("Sheet")!.Show();

    public void HideSheet() => GetElement<TweenPanelManager>("Sheet")!.Hide();

    protected override void OnFirstFrame() => GetElement<Control>("Press")!.Select();

    private void Say(string label, string text) => GetElement<Label>(label)!.Text = text;
}
