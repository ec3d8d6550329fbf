/*
 * Maps four events of its node, entering, leaving, clicking and submitting, to a sound path each
 * and sends them through PlayAudio. One audioType holds for all four and decides which player gets
 * the path.
 */
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Lets a thing sound or speak when the user comes near it.</summary>
public sealed class UIEventWithAudio : Component, IPointerEnter, IPointerExit, IPointerClick, ISubmit
{
    public enum AudioType { SE, BGM, Voice }

    public string enterAudio { get; set; } = "";
    public string clickAudio { get; set; } = "";
    public string exitAudio { get; set; } = "";
    public string submitAudio { get; set; } = "";
    public AudioType audioType { get; set; }

    public void OnPointerEnter(PointerEvent e) => PlayAudio(enterAudio);

    public void OnPointerExit(PointerEvent e) => PlayAudio(exitAudio);

    public void OnPointerClick(PointerEvent e)
    {
        // Other buttons make no sound here.
        if (e.Button == MouseButton.Left) PlayAudio(clickAudio);
    }

    public void OnSubmit(SelectionEvent e) => PlayAudio(submitAudio);

    public void PlayAudio(string path)
    {
        // An empty path, the default for each event, means silence.
        if (path.Length == 0) return;
        // A voice needs a current Program; without one nothing is played.
        if (audioType == AudioType.Voice) Program.Current?.Sounds.PlayVoiceByResourcePath(path);
        else if (audioType == AudioType.SE) Sounds.PlaySE(path);
    }
}
