using System.Numerics;

namespace Corvane3.Media.Synth;

/// <summary>The air around all sounds: eight ways between stone walls that feed each other and swallow the high tones first.</summary>
internal sealed class Room
{
    private static readonly int[] Ways = [1423, 1777, 2089, 2377, 2719, 3119, 3499, 3931];
    private readonly float[][] lines = [.. Ways.Select(way => new float[way])];
    private readonly int[] at = new int[Ways.Length];
    private readonly float[] dull = new float[Ways.Length];
    private readonly float[] keeps;
    private readonly float soft;

    /// <param name="seconds">How long it takes until nothing is heard any more.</param>
    /// <param name="bright">From 0, felt on all walls, to 1, bare stone.</param>
    public Room(float seconds, float bright)
    {
        keeps = [.. Ways.Select(way => MathF.Pow(0.001f, way / (seconds * Sound.Rate)))];
        soft = 0.12f + bright * 0.6f;
    }

    /// <summary>Adds the room's answer, and lets it ring out where the sound may grow.</summary>
    public void Answer(Sound sound, float loud, double ringsOn)
    {
        sound.Reach(sound.Length + (int)(ringsOn * Sound.Rate));
        foreach (ref var frame in sound.Frames) frame += Next(frame) * loud;
    }

    private Vector2 Next(Vector2 heard)
    {
        var all = 0f;
        for (var i = 0; i < lines.Length; i++)
        {
            dull[i] += (lines[i][at[i]] * keeps[i] - dull[i]) * soft;
            all += dull[i];
        }
        all *= 2f / lines.Length; // what one wall sends to the others
        var (left, right) = (0f, 0f);
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i];
            line[at[i]] = (i % 2 == 0 ? heard.X : heard.Y) + dull[i] - all;
            if (++at[i] == line.Length) at[i] = 0;
            if (i % 2 == 0) left += dull[i] * (i % 4 == 0 ? 1 : -1);
            else right += dull[i] * (i % 4 == 1 ? 1 : -1);
        }
        return new Vector2(left, right) * 0.5f;
    }
}
