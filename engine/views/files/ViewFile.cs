using System.Xml;
using System.Xml.Linq;

namespace Corvane3.Engine.Views;

/// <summary>One XML file as read, with the values that the address gave to the pattern in its name.</summary>
internal sealed record ViewFile(string Address, string Path, XElement Root, IReadOnlyDictionary<string, string> Values)
{
    /// <summary>The address as in <see cref="ViewLibrary.Addresses"/>: the name pattern, if one has served the address.</summary>
    public string ListedAddress => Values.Count > 0 ? System.IO.Path.ChangeExtension(Path, null) : Address;

    public static XElement Read(string path, string shownPath)
    {
        try
        {
            return XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException problem)
        {
            throw new ViewException(new Origin(shownPath, problem.LineNumber), problem.Message);
        }
    }

    public Origin OriginOf(XObject at) => OriginOf(at, Path);

    public static Origin OriginOf(XObject at, string path) => new(path, ((IXmlLineInfo)at).LineNumber);
}
