namespace Pipkin.Engine;

/// <summary>Values by key that outlive the program. Each type has its own shelf, so one key can hold a value of each.</summary>
public sealed class StoredValues : IDisposable
{
    const string LastLine = "end";
    const int Pause = 2000;                          // milliseconds after a failure

    readonly string? file;
    readonly Action<string> log;
    Task<bool>? writing;
    long due;
    DateTime known;                                  // how old the file was when it was last read or written here

    /// <summary>Without a folder nothing is written, and the values live as long as this object.</summary>
    public StoredValues(string? folder = null, Action<string>? log = null)
    {
        this.log = log ?? (static _ => { });
        if (folder is null) return;
        file = Path.Combine(folder, "values.txt");
        if (File.Exists(file)) Read(file);
        known = File.GetLastWriteTimeUtc(file);
    }

    public Shelf<int> Ints { get; } = new();
    public Shelf<float> Floats { get; } = new();
    public Shelf<string> Texts { get; } = new();

    bool IsChanged => Ints.IsChanged || Floats.IsChanged || Texts.IsChanged;

    /// <summary>Where the system keeps what its user's programs remember.</summary>
    public static string UserFolder(string program) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);

    /// <summary>
    /// Called once a frame, before it is drawn. Writing takes about a millisecond, but a slow disk may need fifty: it happens beside
    /// the frame loop, and is over before a child has seen on the screen what a kill could still undo.
    /// </summary>
    public void Save()
    {
        if (file is null || writing is { IsCompleted: false }) return;
        Conclude();
        if (IsChanged && Environment.TickCount64 >= due) writing = WriteAside(file, Lines(file));
    }

    // By itself, or what it captures would be allocated in every frame.
    Task<bool> WriteAside(string file, List<string> lines) => Task.Run(() => Write(file, lines));

    void Conclude()
    {
        if (writing is null) return;
        var isWritten = writing.GetAwaiter().GetResult();
        writing = null;
        Ints.Arrive(isWritten);
        Floats.Arrive(isWritten);
        Texts.Arrive(isWritten);
        if (!isWritten) due = Environment.TickCount64 + Pause;
    }

    public void Dispose()
    {
        if (file is null) return;
        Conclude();
        if (IsChanged) Write(file, Lines(file));
    }

    List<string> Lines(string file)
    {
        if (File.GetLastWriteTimeUtc(file) != known) Follow(new(Path.GetDirectoryName(file), log));
        List<string> lines = [];
        Ints.Write("int", lines);
        Floats.Write("float", lines);
        Texts.Write("text", lines);
        lines.Add(LastLine);
        return lines;
    }

    // The game was started twice, and the other window has stored something since.
    void Follow(StoredValues other)
    {
        Ints.Follow(other.Ints);
        Floats.Follow(other.Floats);
        Texts.Follow(other.Texts);
    }

    bool Write(string file, List<string> lines) => Try(() =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var next = $"{file}.{Environment.ProcessId}.new";      // another window may be writing its own
        using (var stream = File.Create(next))
        {
            stream.Write(System.Text.Encoding.UTF8.GetBytes(string.Join('\n', lines)));
            stream.Flush(flushToDisk: true);         // else a power cut could leave the new name on an empty file
        }
        File.Move(next, file, overwrite: true);
        known = File.GetLastWriteTimeUtc(file);
    });

    void Read(string file)
    {
        string? damage = null;
        try
        {
            var lines = File.ReadAllLines(file);
            if (lines is not [.., LastLine]) throw new FormatException("The end is missing.");
            foreach (var line in lines[..^1]) Read(line.Split(' '));
        }
        catch (Exception error) when (error is FormatException or OverflowException or IOException or UnauthorizedAccessException)
        {
            damage = error.Message;
        }
        if (damage is null) return;
        Ints.Clear();
        Floats.Clear();
        Texts.Clear();
        var aside = file + ".damaged";
        if (Try(() => File.Move(file, aside, overwrite: true))) log($"error: stored values are damaged and were set aside as {aside}: {damage}");
    }

    void Read(string[] entry)
    {
        switch (entry)
        {
            case ["int", var key, var value]: Ints.Read(key, value); break;
            case ["float", var key, var value]: Floats.Read(key, value); break;
            case ["text", var key, var value]: Texts.Read(key, value); break;
            default: throw new FormatException($"Not a value: {string.Join(' ', entry)}");
        }
    }

    bool Try(Action act)
    {
        try { act(); return true; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"error: stored values: {error.Message}");
            return false;
        }
    }
}
