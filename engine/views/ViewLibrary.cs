using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>
/// All views of the game by address: the files of one folder, what they may name, and the theme they share. Any thread may
/// ask for templates; only the main thread makes nodes of them.
/// </summary>
public sealed class ViewLibrary
{
    /// <summary>Files in this folder can be used as elements: pieces/button.xml is written as a button.</summary>
    public const string Pieces = "pieces/";

    private readonly Lock gate = new();
    private readonly ViewFolder folder;
    private readonly Dictionary<string, Entry> read = new(StringComparer.Ordinal);

    public ViewLibrary(string folder, Theme theme, ClassRegistry classes)
    {
        this.folder = new ViewFolder(folder);
        Theme = theme;
        Classes = classes;
        Values.Add(text => Pictures(text));
        Values.Add(text => Pictures(text)?.Texture);
        Builder = new TemplateBuilder(classes, Values, Texts);
    }

    /// <summary>The game's own views and theme.</summary>
    public ViewLibrary(ClassRegistry classes) : this(Content.PathOf("views"), new Theme(Content.PathOf("theme.xml")), classes)
    {
    }

    public Theme Theme { get; }

    public ClassRegistry Classes { get; }

    /// <summary>How fields are read from text. A new type adds its reader here.</summary>
    public TextValues Values { get; } = new();

    public ViewTexts Texts { get; } = new();

    public TemplateBuilder Builder { get; }

    /// <summary>Finds the pictures that files name by address.</summary>
    public Func<string, Sprite?> Pictures { get; set; } = address => new Sprite(Texture.Load(Content.PathOf($"pictures/{address}.png")));

    /// <summary>Looks at each use whether the files have changed, for those who work on them.</summary>
    public bool NoticesChanges { get; set; }

    /// <summary>The addresses of all files; a name pattern stands as it is written.</summary>
    public IEnumerable<string> Addresses => folder.Addresses();

    /// <summary>When the newest of the files changed that were used so far.</summary>
    public DateTime LastChange
    {
        get
        {
            lock (gate) return read.Count == 0 ? default : folder.Newest(read.Values.SelectMany(entry => entry.Files).Distinct());
        }
    }

    public bool Has(string address) => Find(address) is not null;

    /// <summary>The template of a view. A <see cref="ViewException"/> tells all that is wrong in its files.</summary>
    public NodeTemplate Template(string address)
    {
        lock (gate) return ReadTemplate(address);
    }

    /// <summary>A new copy of the view, below a parent or outside of every tree.</summary>
    public Node Make(string address, Node? parent = null) => Builder.Build(Template(address), parent);

    /// <summary>Brings the texts of a tree into the language that holds now, hidden ones too.</summary>
    public static void Retranslate(SceneTree tree)
    {
        foreach (var values in tree.Root.GetInChildren<ViewValues>(inactive: true)) values.Retranslate();
    }

    internal ViewFile? Find(string address)
    {
        lock (gate) return folder.Find(address);
    }

    /// <summary>
    /// Lets go of the templates that name patterns have served, with their pictures. There are as many as there are cards and cosmetics, and hardly any of them
    /// comes again soon.
    /// </summary>
    public void ForgetPatterns()
    {
        lock (gate)
            foreach (var (address, _) in read.Where(known => known.Value.IsOneOfMany)) read.Remove(address);
    }

    private NodeTemplate ReadTemplate(string address)
    {
        if (read.TryGetValue(address, out var known) && (!NoticesChanges || folder.Newest(known.Files) <= known.Time)) return known.Template;
        var file = Find(address) ?? throw new ViewException($"There is no view {address}.");
        var reader = new ViewReader(this);
        var template = reader.Read(file);
        if (reader.Faults.Count > 0) throw new ViewException(string.Join('\n', reader.Faults));
        read[address] = new Entry(template, [.. reader.Files], folder.Newest(reader.Files), IsOneOfMany: file.Values.Count > 0);
        return template;
    }

    private sealed record Entry(NodeTemplate Template, string[] Files, DateTime Time, bool IsOneOfMany);
}
