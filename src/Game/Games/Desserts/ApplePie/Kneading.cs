namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The worm has sent his suitcase ahead. Flour, water, salt, butter, two eggs and oil slide out of it, and his toothbrush, which he wants back. The mixer stays in there, and the bowl goes to it.</summary>
sealed class Kneading : Panel
{
    static readonly Vector2 table = new(160, -300), brushing = new(34, 132);
    readonly Luggage Luggage;
    readonly Vessel Bowl;
    readonly Portion[] Portions;
    readonly Image Toothbrush, Mixer;
    readonly Content[] Looks;
    readonly Thing Hair;
    readonly Worm Up, Down;
    readonly Particles Foam;
    bool IsBrushing;

    public Kneading(ApplePieGame game) : base(game)
    {
        Luggage = new(this, -410, -300);
        Bowl = new(this, Ware.BowlRed, table.X, table.Y, 440, order: 2);
        Mixer = new(Luggage.Inside, MixingTool.HandMixer.Picture, 205, 130, 190, order: -1) { Turn = 12 };
        Portions =
        [
            Pack(Ingredient.Flour, -205, 190), Pack(Ingredient.LittleWater, -45, 190), Pack(Ingredient.Salt, -115, 90, order: 1), Pack(Ingredient.Butter, 20, 170, order: 2),
            Pack(Ingredient.Egg, 125, 85, order: 1), Pack(Ingredient.Egg, 205, 85, order: 1), Pack(Ingredient.Oil, 95, 120),
        ];
        Toothbrush = new(Luggage.Inside, Pictures.Toothbrush, -255, 130, 60, order: 1) { Turn = 14 };
        Looks = [Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)];
        Hair = new(game.Guest, order: -2);
        (Up, Down) = (new(Hair, 0, 138), new(Bowl.Inside, 0, 60));
        Foam = new(Hair, Sprays.Suds with { Width = (12, 40), Area = new(16, 6), Rate = 7 }, brushing.X - 20, brushing.Y + 45, order: 5);
        ComeLater(Luggage, Bowl);
    }

    Portion Pack(Ingredient kind, float x, float width, int order = 0) => Portion.Standing(Luggage.Inside, kind, Bowl, x, order > 0 ? 45 : 20, width, order);

    protected override async Task Steps()
    {
        Stand(pipkin: 790);
        await Game.Guest.Enter();
        await Game.Guest.Left.Bring(Luggage);
        await Luggage.Unlocked();
        Alongside(Bowl.Enter());
        await Unpack();
        await Mix();
        Cheer(Bowl);
        await Next();
    }

    /// <summary>Three jolts, and it is empty: whether it is tapped, shaken or held up.</summary>
    async Task Unpack()
    {
        List<Task> falling = [];
        Luggage.IsTipped = true;
        Alongside(Game.Guest.Left.Poke(Luggage.Corner));
        foreach (var load in Portions.Chunk(3))
        {
            await Any(Luggage.Pressed(), Luggage.RubbedOn(Luggage, 600).TakesBack(), Luggage.HeldFor(0.7f).TakesBack()).Saying(Voices.ShakeIt).Quietly(falling.Count > 0);
            Luggage.Jolt();
            foreach (var portion in load)
            {
                falling.Add(Fall(portion));
                await After(0.25f);
            }
        }
        await Task.WhenAll([.. falling, BringBack()]);
    }

    async Task Fall(Portion portion)
    {
        await Slide(portion);
        portion.NameAloud();
        await portion.Spill(bounce: 60);
    }

    /// <summary>Over the rabbit's paw, and above the bowl.</summary>
    async Task Slide(Thing thing)
    {
        Game.Play(Effects.Squeak);
        await thing.MoveToPlace(Luggage.Corner + new Vector2(0, 60), 0.25f, ease: Ease.In);
        thing.PutOn(this);
        thing.IsOnTop = true;
        Alongside(thing.TurnTo(-360, 0.4f));
        await thing.JumpTo(table + new Vector2(0, 0.66f * Bowl.Width), 70, 0.4f);
    }

    /// <summary>That is his, and he uses it at once.</summary>
    async Task BringBack()
    {
        await Slide(Toothbrush);
        Luggage.IsTipped = false;
        Alongside(Game.Guest.Left.DrawBack());
        Toothbrush.PutOn(Bowl.Inside);
        Toothbrush.Order = 900;
        await Toothbrush.MoveTo(105, 120, 0.15f, ease: Ease.In);
        Game.Play(Effects.ButterPlop);
        await Up.LookOut();
        await Up.MoveTo(Down);
        Toothbrush.PutOn(Hair);
        Toothbrush.Order = 4;
        Alongside(Toothbrush.TurnTo(0, 0.8f));
        Alongside(Toothbrush.ScaleTo(0.75f, 0.8f));
        Alongside(Toothbrush.JumpTo(brushing, 260, 0.8f));
        await Down.MoveTo(Up);
        (IsBrushing, Foam.Flows) = (true, true);
    }

    async Task Mix()
    {
        Bowl.PutOn(Luggage.Inside);
        Bowl.Order = 3;
        Alongside(Bowl.ScaleTo(0.75f, 0.5f));
        await Bowl.JumpTo(new(0, 130), 250, 0.5f);
        await Luggage.Shut();
        Luggage.Rattles = true;
        await Luggage.HeldFor(3, filling: part => Bowl.Mix(part, Looks, Mixer)).Saying(Voices.CloseIt);
        Luggage.Rattles = false;
        await Luggage.Open();
        Bowl.PutOn(this);
        Alongside(Bowl.ScaleTo(1, 0.5f));
        await Bowl.JumpTo(table, 250, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        if (IsBrushing) Toothbrush.Position = brushing + new Vector2(0, 10 * MathF.Sin(16 * Game.Clock.Now));
    }

    protected internal override void TidyUp() => Hair.Remove();
}
