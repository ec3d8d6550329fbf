using System.Text;

namespace Corvane3.Net;

/// <summary>What strangers say in the chat.</summary>
public static class ChatText
{
    /// <summary>
    /// Puts a text on one line, with single blanks. Behind a line break, or as many blanks as fill a line, the rest would look like a line of the system.
    /// </summary>
    public static string OnOneLine(string text)
    {
        var line = new StringBuilder(text.Length);
        var isGap = false;
        foreach (var letter in text.EnumerateRunes())
        {
            if (PlayerName.IsBlank(letter))
            {
                if (!isGap) line.Append(' ');
                isGap = true;
            }
            else if (!isGap || PlayerName.IsSeen(letter))
            {
                line.Append(letter);
                isGap = false;
            }
        }
        return line.ToString();
    }
}
