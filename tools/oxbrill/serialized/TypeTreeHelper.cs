using System.Text;

namespace Oxbrill;

/// <summary>Reads any object by its type tree alone.</summary>
public static class TypeTreeHelper
{
    /// <summary>The object as text, one indented line a field.</summary>
    public static string ReadTypeString(TypeTree tree, ObjectReader reader)
    {
        var text = new StringBuilder();
        new TypeTreeWalk(tree, reader, text).ReadRoot();
        return text.ToString();
    }

    /// <summary>The object's fields by name: numbers, texts, bytes, lists, lists of pairs, and further dictionaries.</summary>
    public static OrderedDictionary<string, object> ReadType(TypeTree tree, ObjectReader reader) => new TypeTreeWalk(tree, reader, null).ReadRoot();
}
