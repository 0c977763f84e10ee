namespace Sounds;

/// <summary>What the helper says. Every phrase has its own melody, syllable by syllable (see <see cref="HelperVoice"/>).</summary>
static class Voices
{
    public static readonly Dictionary<string, Func<Sound>> All = new()
    {
        // Come along.
        ["welcome"] = Say("Welcome!", "9*1.5 4>7*1.4"),
        ["lets-play"] = Say("Let's play!", "5 11>5*1.25"),
        ["lets-cook"] = Say("Let's cook!", "5 11>4*1.25"),
        ["goodbye"] = Say("Goodbye!", "5 9>5*1.3"),
        ["thank-you"] = Say("Thank you!", "9*1.2 4>6*1.2"),

        // What to do.
        ["choose-one"] = Say("Choose one!", "6 9>3*1.1"),
        ["mix-it"] = Say("Mix it!", "9*1.6 4>2*1.2"),
        ["stir-it"] = Say("Stir it!", "9*1.6 4>2*1.2"),
        ["cut-it"] = Say("Cut it!", "9*1.6 4>2*1.2"),
        ["wash-it"] = Say("Wash it!", "9*1.6 4>2*1.2"),
        ["pour-it-in"] = Say("Pour it in!", "8*1.1 4 8>2*1.1"),
        ["decorate-it"] = Say("Decorate it!", "9*1.1 5 6 4>2"),
        ["open-the-oven"] = Say("Open the oven!", "8 5 4 9*1.1 4>1"),
        ["flip-it"] = Say("Flip it!", "9*1.6 4>2*1.2"),
        ["fill-it"] = Say("Fill it!", "9*1.6 4>2*1.2"),
        ["brush-it"] = Say("Brush it!", "9*1.6 4>2*1.2"),
        ["cook-it"] = Say("Cook it!", "9*1.6 4>2*1.2"),
        ["turn-it-on"] = Say("Turn it on!", "8*1.1 4 8>5*1.2"),
        ["turn-it-off"] = Say("Turn it off!", "8*1.1 4 6>1*1.2"),
        ["on-the-plate"] = Say("On the plate!", "6 5 10>3*1.2"),
        ["please-pay"] = Say("Please pay!", "6 10>4*1.25"),
        ["time-to-eat"] = Say("Time to eat!", "7 4 10>3*1.25"),

        // Praise, and comfort.
        ["great-job"] = Say("Great job!", "7 10>2*1.25"),
        ["well-done"] = Say("Well done!", "7*1.2 10>2*1.5"),
        ["you-did-it"] = Say("You did it!", "5*1.2 10*1.8 5>2*1.2"),
        ["super"] = Say("Super!", "10*1.25 4>2"),
        ["amazing"] = Say("Amazing!", "4 10*1.25 4>2"),
        ["perfect"] = Say("Perfect!", "10*1.2 4>2"),
        ["wow"] = Say("Wow!", "3>11>2*1.5"),
        ["yay"] = Say("Yay!", "6>12>6*1.5"),
        ["hooray"] = Say("Hooray!", "4 7>12>5*1.4"),
        ["oops-try-again"] = () => Polished(HelperVoice.Say("Oops!", "9>4*1.4") + HelperVoice.Say("Try again!", "7 4 9>5*1.2").At(.7)),

        // At the table.
        ["yummy"] = Say("Yummy!", "9*1.8 4>6*1.3"),
        ["delicious"] = Say("Delicious!", "4 10*1.25 4>2"),
        ["tasty"] = Say("Tasty!", "10*1.2 4>2"),
        ["so-good"] = Say("So good!", "8*1.2 9>2*1.25"),
        ["i-am-hungry"] = Say("I am hungry!", "6 5 10*1.2 4>2"),
        ["more-please"] = Say("More please!", "9>5*1.2 5>9*1.3"),

        // Ingredients: one syllable falls gently, more than one step down after the stress.
        ["milk"] = Name("Milk"),
        ["egg"] = Name("Egg"),
        ["flour"] = Name("Flour"),
        ["sugar"] = Name("Sugar"),
        ["salt"] = Name("Salt"),
        ["butter"] = Name("Butter"),
        ["herbs"] = Name("Herbs"),
        ["water"] = Name("Water"),
        ["oil"] = Name("Oil"),
        ["cheese"] = Name("Cheese"),
        ["tomato"] = Name("Tomato"),
        ["onion"] = Name("Onion"),
        ["carrot"] = Name("Carrot"),
        ["cucumber"] = Name("Cucumber"),
        ["potato"] = Name("Potato"),
        ["chocolate"] = Name("Chocolate"),
        ["strawberry"] = Name("Strawberry"),
        ["banana"] = Name("Banana"),
        ["apple"] = Name("Apple"),
        ["lemon"] = Name("Lemon"),
        ["rice"] = Name("Rice"),
        ["chicken"] = Name("Chicken"),
        ["fish"] = Name("Fish"),
        ["bread"] = Name("Bread"),
        ["ice-cream"] = Name("Ice cream"),
    };

    static Func<Sound> Say(string text, string tune) => () => Polished(HelperVoice.Say(text, tune));

    static Func<Sound> Name(string word) => () => Polished(HelperVoice.Name(word));

    /// <summary>Warm, even and close: a small kitchen around the voice.</summary>
    static Sound Polished(Sound voice) =>
        voice.HighPass(130).Peak(300, 2).HighShelf(3200, 3.5).Evened(.5).InRoom(.22, .1, .5);
}
