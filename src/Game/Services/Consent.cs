namespace Pipkin.Services;

public enum ConsentAnswer { None, Given, Refused }

/// <summary>The parent's answer to whether events may be kept and cards be shown.</summary>
public sealed class Consent(StoredValues values)
{
    const string Key = "Consent", AskedKey = "ConsentAsked";

    /// <summary>Whatever was kept is to be forgotten.</summary>
    public event Action? Refused;

    /// <summary>The question comes unbidden once in all. After that a parent finds it in the settings.</summary>
    public bool WasAsked => values.Ints.Has(AskedKey);
    public void MarkAsked() => values.Ints.Set(AskedKey, 1);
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
