namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Cream, an egg and baking powder ride on a Ferris wheel, and friends between them. Whichever the child touches comes down and tips over into the big cup.</summary>
sealed class SecondBatter : Panel
{
    static readonly Faces[] riders = [Faces.Pipkin, Faces.Frog, Faces.Panda];
    readonly Vessel Cup;
    readonly BigWheel Wheel;
    readonly Dictionary<Image, Portion> Portions = [];
    readonly Image[] Friends, Mixers;
    readonly Content[] Looks;

    public SecondBatter(FruitCakeGame game) : base(game)
    {
        Wheel = new(this, 0, 130, seats: 6);
        Cup = new(this, Teacup.Lilac, 0, -335, 360, order: 2);
        Teacup.AddHandle(Cup);
        Looks = Teacup.Mixed(Cup, Palette.Cream);
        Load(1, Palette.Butter, Ingredient.Cream, 84, 72);
        Load(3, Palette.Sky, Ingredient.Egg, 80, 60);
        Load(5, Palette.Pink, Ingredient.BakingPowder, 92, 62);
        Friends = [.. riders.Select((_, i) => Wheel.Cup(2 * i, Palette.Coral))];
        Mixers = [.. Friends.Select(Bring)];
        game.Stored.Set(MixerGrid.Key, 0);

        void Load(int number, Palette colour, Ingredient kind, float width, float high)
        {
            var cup = Wheel.Cup(number, colour);
            Portions.Add(cup, new(cup, kind, Cup, -10, high, width, order: -1));
        }

        static Image Bring(Image cup, int number)
        {
            var (mixer, face) = (MixerGrid.Mixers[number], riders[number]);
            _ = new Image(cup, face.Happy, -12, 82, 118, order: -1);
            return new(cup, mixer.Picture, 74, 84, 0.4f * mixer.Width, order: -2) { Turn = -25, Scale = Vector2.Zero };
        }
    }

    protected override async Task Steps()
    {
        Game.Pipkin.IsVisible = false;                               // he has taken a seat
        Stand(guest: 700);
        using (Allow(OneOf(Friends).Pressed().TakesBack(), Somersault))
            await Each(Portions.Keys, left => Any(OneOf(left).Pressed().Saying(Voices.PutItIn), Wheel.PressedFor(() => left[0]).TakesBack(),
                OneOf<Thing>([Wheel, .. Friends]).HeldFor(0.3f, () => left[0]).TakesBack()), TipOver, inTurn: true);
        foreach (var mixer in Mixers) mixer.ScaleTo(1, 0.4f, ease: Ease.Back);
        await Mix(Array.IndexOf(Friends, await Any(OneOf(Friends).Pressed().Saying(Voices.ChooseOne), Wheel.PressedFor(() => Friends[0]).TakesBack())));
        await Next(Cup);
    }

    async Task TipOver(Image cup)
    {
        await Wheel.Brings(cup);
        Portions[cup].NameAloud();
        await cup.TurnTo(150, 0.25f);
        Portions[cup].PutOn(this);
        await Portions[cup].Spill();
        cup.TurnTo(0);
        Wheel.GoesOn();
    }

    void Somersault(Image cup)
    {
        Game.Play(Effects.Whee);
        cup.Turn %= 360;
        cup.TurnTo(360, 0.8f);
    }

    /// <summary>Whoever was chosen throws down what it holds, and as long as the child mixes with that, the wheel whirls: whee!</summary>
    async Task Mix(int number)
    {
        await Wheel.Brings(Friends[number]);
        Somersault(Friends[number]);
        Wheel.GoesOn();
        await Teacup.Mix(this, number, Mixers[number], Cup, Looks, isHeld => Wheel.Run = isHeld ? -500 : null);
    }
}
