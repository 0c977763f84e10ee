namespace Pipkin.Engine;

/// <summary>A sound of the project, known since build time.</summary>
public sealed class Sound(string name, Func<Stream> open)
{
    public string Name => name;
    public Stream Open() => open();
    public override string ToString() => name;
}
