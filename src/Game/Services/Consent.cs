namespace Pipkin.Services;

public enum ConsentAnswer { None, Given, Refused }

/// <summary>The parent's answer to whether events may be kept and cards be shown.</summary>
public sealed class Consent(StoredValues values)
{
    const string Key = "Consent";

    /// <summary>Whatever was kept is to be forgotten.</summary>
    public event Action? Refused;

    public bool IsGiven => Answer == ConsentAnswer.Given;
    public ConsentAnswer Answer
    {
        get => (ConsentAnswer)values.Ints.Get(Key, 0);
        set
        {
            values.Ints.Set(Key, (int)value);
            if (value == ConsentAnswer.Refused) Refused?.Invoke();
        }
    }
}
