namespace Pipkin.Services;

public enum ConsentAnswer { None, Given, Refused }

/// <summary>The parent's answer to whether events may be kept and cards be shown.</summary>
public sealed class Consent(StoredValues values)
{
    const string Key = "Consent";

    /// <summary>Whatever was kept is to be forgotten.</summary>
    public event Action? Refused;

    /// <summary>Whether the question was seen in this launch: once is enough.</summary>
    public bool WasAsked { get; set; }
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
