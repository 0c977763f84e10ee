namespace Pipkin.Engine;

/// <summary>Values by key that outlive the program. Each type has its own shelf, so one key can hold a value of each.</summary>
public sealed class StoredValues : IDisposable
{
    const string LastLine = "end";
    const int Pause = 2000;                          // milliseconds after a failure
    const int Turn = 10, Turns = 50;                 // how long it waits, again and again, while another window writes

    readonly string? file;
    readonly Action<string> log;
    readonly Attempts attempts;
    (StoredValues Leaving, Task<bool> Task)? writing;
    long due;

    /// <summary>Without a folder nothing is written, and the values live as long as this object.</summary>
    public StoredValues(string? folder = null, Action<string>? log = null)
    {
        this.log = log ?? (static _ => { });
        attempts = new("stored values", this.log);
        if (folder is null) return;
        file = Path.Combine(folder, "values.txt");
        Read(file);
    }

    public Shelf<int> Ints { get; private init; } = new();
    public Shelf<float> Floats { get; private init; } = new();
    public Shelf<string> Texts { get; private init; } = new();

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
        if (file is null || writing is { Task.IsCompleted: false }) return;
        Conclude();
        if (IsChanged && Environment.TickCount64 >= due) writing = WriteAside(file, Leave());
    }

    // By itself, or what it captures would be allocated in every frame.
    (StoredValues, Task<bool>) WriteAside(string file, StoredValues leaving) => (leaving, Task.Run(() => Write(file, leaving)));

    StoredValues Leave() => new() { Ints = Ints.Leave(), Floats = Floats.Leave(), Texts = Texts.Leave() };

    void Conclude()
    {
        if (writing is not var (leaving, task)) return;
        writing = null;
        if (task.GetAwaiter().GetResult()) Follow(leaving);
        else
        {
            Ints.TakeBack(leaving.Ints);
            Floats.TakeBack(leaving.Floats);
            Texts.TakeBack(leaving.Texts);
            due = Environment.TickCount64 + Pause;
        }
    }

    public void Dispose()
    {
        if (file is null) return;
        Conclude();
        if (IsChanged) Write(file, Leave());
    }

    void Follow(StoredValues stored)
    {
        Ints.Follow(stored.Ints);
        Floats.Follow(stored.Floats);
        Texts.Follow(stored.Texts);
    }

    /// <summary>Adds to the file what was changed here. The game may have been started twice, and the other window has stored something since.</summary>
    bool Write(string file, StoredValues leaving) => attempts.Try(() =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var turn = TakeTurn(file + ".lock");
        var stored = new StoredValues(log: log);
        if (stored.Read(file)) leaving.Follow(stored);
        var next = file + ".new";
        using (var stream = File.Create(next))
        {
            stream.Write(System.Text.Encoding.UTF8.GetBytes(string.Join('\n', leaving.Lines())));
            stream.Flush(flushToDisk: true);         // else a power cut could leave the new name on an empty file
        }
        File.Move(next, file, overwrite: true);
    });

    static FileStream TakeTurn(string file)
    {
        for (var turn = 1; ; turn++)
            try { return new(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None); }
            catch (IOException) when (turn < Turns) { Thread.Sleep(Turn); }
    }

    List<string> Lines()
    {
        List<string> lines = [];
        Ints.Write("int", lines);
        Floats.Write("float", lines);
        Texts.Write("text", lines);
        lines.Add(LastLine);
        return lines;
    }

    /// <summary>False if there is nothing that makes sense.</summary>
    bool Read(string file)
    {
        if (!File.Exists(file)) return false;
        try
        {
            var lines = File.ReadAllLines(file);
            if (lines is not [.., LastLine]) throw new FormatException("The end is missing.");
            foreach (var line in lines[..^1]) Read(line.Split(' '));
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException or IOException or UnauthorizedAccessException)
        {
            Ints.Clear();
            Floats.Clear();
            Texts.Clear();
            var aside = file + ".damaged";
            if (attempts.Try(() => File.Move(file, aside, overwrite: true))) log($"error: stored values are damaged and were set aside as {aside}: {error.Message}");
            return false;
        }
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
}
