namespace Pipkin.Engine;

/// <summary>A sound file of the project.</summary>
public sealed class Sound(string name, Func<Stream> open)
{
    public string Name => name;
    public Stream Open() => open();
    public override string ToString() => name;
}
