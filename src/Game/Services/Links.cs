namespace Pipkin.Services;

/// <summary>Opens web pages in the system's browser, and nothing else.</summary>
public sealed class Links(Func<string, bool> browse, Action<string> log)
{
    public bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps && browse(uri.AbsoluteUri)) return true;
        log($"error: can't open the page {address}");
        return false;
    }
}
