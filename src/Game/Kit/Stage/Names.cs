namespace Pipkin.Kit;

/// <summary>What a child takes up is named, so that it learns the words. A picture and its word have files of the same name.</summary>
public static class Names
{
    static readonly (string Word, Sound Sound)[] words = [.. Voices.All.Select(static sound => ($"-{Path.GetFileName(sound.Name)}-", sound))];

    extension(Thing thing)
    {
        /// <summary>The longest word in the name of its picture, if there is a recording of it: a lemon slice is a lemon.</summary>
        internal Sound? Word
        {
            get
            {
                var name = $"-{Path.GetFileName(thing.Name)}-";
                return words.Where(word => name.Contains(word.Word)).OrderBy(word => word.Word.Length).LastOrDefault().Sound;
            }
        }

        /// <summary>Says what it is, if there is a word for it.</summary>
        public void NameAloud()
        {
            if (thing.Word is { } word) thing.Scene.Speaker.Say(word);
        }
    }
}
