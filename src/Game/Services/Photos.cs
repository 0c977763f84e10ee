using System.Text.RegularExpressions;
using SkiaSharp;
namespace Pipkin.Services;

/// <summary>The pictures that the child takes: PNG files in a folder of the game's own, beside the user's other pictures.</summary>
public sealed partial class Photos(string? folder, TimeProvider time, Action<string> log) : IDisposable
{
    /// <summary>In pixels.</summary>
    public const int Width = 1920, Height = 1080;
    /// <summary>How the names of their files begin.</summary>
    public const string Prefix = "Pipkin_";
    Task<bool> saving = Task.FromResult(true);
    volatile string? last;

    /// <summary>How the user chooses a picture from elsewhere: the path of its file, or nothing.</summary>
    public Func<Task<string?>> Dialog { get; set; } = static () => Task.FromResult<string?>(null);

    /// <summary>The file that was saved last, since the launch.</summary>
    public string? Last => last;

    public static string UserFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), "Pipkin's Kitchen");

    /// <summary>Draws and saves it beside the frame loop. False when it couldn't be saved.</summary>
    public Task<bool> Add(Snapshot picture)
    {
        if (folder is null) return saving;
        var name = $"{Prefix}{time.GetLocalNow():yyyy-MM-dd_HH-mm-ss}";
        return saving = saving.ContinueWith(_ => Save(picture, folder, name), TaskScheduler.Default);
    }

    /// <summary>All that are there now.</summary>
    public PhotoRing Open() => new(
        from file in Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*.png", new EnumerationOptions()) : []
        where OwnName().IsMatch(Path.GetFileName(file))
        orderby file descending
        select file,
        PhotoRing.ReadOwn);

    /// <summary>One from elsewhere, as the user chooses. Nothing if there is none, or if it can't be shown.</summary>
    public async Task<PhotoRing?> Choose()
    {
        try
        {
            if (await Dialog() is not { } file) return null;
            var photo = new PhotoRing([file], PhotoRing.ReadAny);
            using var sample = (await photo.Read(0, 1, 16)).SingleOrDefault();
            if (sample is not null) return photo;
            log($"Couldn't load texture from {file}");
        }
        catch (IOException error) { log($"error: no picture can be chosen: {error.Message}"); }
        return null;
    }

    /// <summary>Who takes a picture and closes the window has it all the same.</summary>
    public void Dispose() => saving.Wait();

    bool Save(Snapshot picture, string folder, string name)
    {
        try
        {
            using var png = Encode(picture);
            Directory.CreateDirectory(folder);
            var file = Path.Combine(folder, $"{name}.png");
            for (var number = 2; File.Exists(file); number++) file = Path.Combine(folder, $"{name}_{number}.png");
            // On a full disk nothing is left of it.
            using var handle = File.OpenHandle(file, FileMode.CreateNew, FileAccess.Write, preallocationSize: png.Size);
            RandomAccess.Write(handle, png.Span, 0);
            last = file;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"error: a picture can't be saved: {error.Message}");
            return false;
        }
    }

    static SKData Encode(Snapshot picture)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
        picture.Draw(surface.Canvas);
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100);
    }

    [GeneratedRegex("^" + Prefix + @"\d{4}-\d\d-\d\d_\d\d-\d\d-\d\d(_\d+)?\.png$")]
    private static partial Regex OwnName();
}
