using SkiaSharp;
namespace Pipkin.Engine;
public sealed class Mixer { public Speaker Open() => new(); }
public sealed class Playing { public void Stop() { } }
public sealed class Speaker : IDisposable { public void Say(Sound s) { } public Playing Play(Sound s, float volume = 1, float speed = 1, float delay = 0) => new(); public Playing Loop(Sound s, float volume = 1) => new(); public void Dispose() { } }
public static class Lettering { public static Picture Write(string t, SKColor a, SKColor b) => throw new NotImplementedException(); }
