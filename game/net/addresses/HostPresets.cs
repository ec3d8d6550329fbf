using Corvane3.Loop;

namespace Corvane3.Net;

/// <summary>The player's saved servers: one line of name, host, port and password each. A change that cannot be written is not made.</summary>
public sealed class HostPresets(DataFolder folder, string file)
{
    /// <summary>Sealed passwords that cannot be opened now, by the address's name. They stay in the file until the player enters others.</summary>
    private readonly Dictionary<string, string> closed = [];

    private List<HostAddress>? loaded;

    /// <summary>The addresses in file order; empty while the file cannot be read.</summary>
    public IReadOnlyList<HostAddress> All => Load() ?? [];

    private string FilePath => folder.PathOf(file);

    /// <summary>Returns the list of the player's language. Chinese players have one of their own.</summary>
    public static HostPresets ForLanguage() => new(DataFolder.Current, Language.UseChinese() ? "Data/hosts.conf" : "Data/hosts2.conf");

    /// <summary>Appends the address, in place of one with the same name. On false the player has been told why.</summary>
    public bool Add(HostAddress address)
    {
        if (!address.CanBeSaved)
        {
            Notify.Warn(Loc.Text("Fill in name, address and port, without spaces."));
            return false;
        }
        return Change(address.name, (list, index) =>
        {
            if (index >= 0) list.RemoveAt(index);
            list.Add(address);
            closed.Remove(address.name);
        });
    }

    public bool Delete(string name) => Change(name, (list, index) =>
    {
        if (index >= 0) list.RemoveAt(index);
    });

    public bool MoveUp(string name) => Change(name, (list, index) =>
    {
        if (index < 0) Log.Error("Did not find target host.");
        if (index > 0) list.Reverse(index - 1, 2);
    });

    /// <summary>Begins with the file, which another copy of the program may have changed. False if the list is as it was.</summary>
    private bool Change(string name, Action<List<HostAddress>, int> edit)
    {
        if (Load() is not { } shown || Read() is not { } current) return false;
        List<HostAddress> changed = [.. current];
        edit(changed, changed.FindIndex(address => address.name == name));
        if (!changed.SequenceEqual(current) && !TryAccess(() => SafeFile.WriteText(FilePath, string.Concat(changed.Select(Format))))) return false;
        loaded = changed;
        return !changed.SequenceEqual(shown);
    }

    private List<HostAddress>? Load() => loaded ??= Read();

    private List<HostAddress>? Read()
    {
        List<HostAddress>? read = null;
        TryAccess(() => read = Path.Exists(FilePath) ? [.. Parse(File.ReadAllText(FilePath))] : []);
        return read;
    }

    /// <summary>Reads the addresses. Older files hold unencrypted passwords; they are encrypted with the next change.</summary>
    private IEnumerable<HostAddress> Parse(string text) =>
        from line in text.Replace("\r", "").Split('\n')
        let fields = line.Split(' ')
        where fields.Length >= 3
        select new HostAddress(fields[0], fields[1], fields[2], fields.Length > 3 ? PasswordIn(fields[3], fields[0]) : "");

    private string PasswordIn(string text, string name)
    {
        if (folder.Seal.Open(text) is { } password) return password;
        closed[name] = text;
        return "";
    }

    private string Format(HostAddress address)
    {
        var password = address.password == "" ? closed.GetValueOrDefault(address.name, "") : folder.Seal.Seal(address.password);
        return $"{address.name} {address.host} {address.port} {password}\r\n";
    }

    private bool TryAccess(Action access)
    {
        try
        {
            access();
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            folder.ReportNoAccess(FilePath, failure);
            return false;
        }
    }
}
