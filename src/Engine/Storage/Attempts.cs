namespace Pipkin.Engine;

/// <summary>Does what the disk may refuse, and complains once about the same trouble.</summary>
public sealed class Attempts(string name, Action<string> log)
{
    string? complaint;                               // what couldn't be done the last time

    public bool Try(Action act)
    {
        try
        {
            act();
            complaint = null;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (error.Message != complaint) log($"error: {name}: {error.Message}");
            complaint = error.Message;
            return false;
        }
    }
}
