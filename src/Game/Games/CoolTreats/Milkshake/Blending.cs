/*
 * Runs the blender step of the milkshake as one sequence: portions go into the jug, the blender
 * runs, and the jug is emptied into the glass by the player's drag. Steps awaits whatever must be
 * finished before the next stage, and hands to Alongside what may overlap it. The jug made with
 * the blender is the same one that is filled, moved to the counter and poured, while the glass,
 * the fruit and both characters belong to the game.
 */
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>Milk, ice, sugar and fruit skid into the blender, and the shake is poured, or rather waited for.</summary>
sealed class Blending(MilkshakeGame game) : Panel<MilkshakeGame>(game)
{
    /// <summary>
    /// Four cubes of 104 with centres 104 apart reach from -208 to 208, which just fits the height
    /// of 420.
    /// </summary>
    static readonly Picture cubes = new Collage("ice cubes in a row", new(110, 420),
        (Pantry.IceCube, 0, 156, 104), (Pantry.IceCube, 0, 52, 104), (Pantry.IceCube, 0, -52, 104), (Pantry.IceCube, 0, -156, 104));

    protected override async Task Steps()
    {
        var (fruit, floor) = (Game.Fruit, Game.Floor);
        var blender = new Blender(this, -420, -65) { Colour = Palette.Teal };
        var ice = new Portion(this, Ingredient.Ice, blender.Jug, 290, -230);
        Portion[] portions =
        [
            new(this, Ingredient.Milk, blender.Jug, 30, -220), ice, new(this, Ingredient.InBowl(fruit.Pieces, fruit.Name), blender.Jug, 565, -280),
            new(this, Ingredient.Sugar, blender.Jug, 835, -230),
        ];
        ComeLater([blender, .. portions]);
        Stand(pipkin: -780);
        await blender.Enter();
        await Enter(portions);
        await Each(portions, static left => OneOf(left).Played().Saying(left[0].Kind.Name), async portion =>
        {
            await Skid(portion);
            // Starts only when the ice has finished its skid, and isn't awaited, so that other
            // portions can be played meanwhile; floor.Calm is awaited further down, before the jug
            // moves.
            if (portion == ice) Alongside(floor.Slip(Game.Guest, cubes, blender.Jug.Place));
        });
        await blender.Closed();
        // The task is kept instead of awaited here, because the shaking has to start in the middle
        // of it, as soon as the blender is on.
        var blending = blender.Blend(blender.Jug.Fill(fruit.Colour));
        Alongside(blending);
        await Until(() => blender.IsOn);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Shake(9, Machine.Seconds);      // so much ice: the whole diner rattles
        await blending;
        Alongside(blender.TurnOff());
        Cheer(blender);
        await floor.Calm;
        // The jug changes its parent before the blender leaves, or it would go away with it.
        blender.Jug.PutOn(this);
        blender.Leave();
        await Pour(blender.Jug);
        await Next();
    }

    /// <summary>A push, and it shoots along the counter and head over heels into the jug. A finger that runs along sends off all of them.</summary>
    async Task Skid(Portion portion)
    {
        // This is an x on the panel, 290 to the right of the blender's own -420: the slide ends
        // short of it, and the plunge does the rest.
        const float blender = -130;
        Play(Effects.Squeak);
        Play(Effects.WhooshOut);
        await portion.MoveTo(blender, portion.Position.Y, 0.25f, ease: Ease.In);
        await portion.Plunge(height: 200, seconds: 0.4f);
    }

    async Task Pour(Vessel jug)
    {
        Alongside(Fetch(20, -340));
        await jug.JumpOnto(this, 550, -180);
        Stand(pipkin: -700, guest: -330);
        await jug.DroppedOn(Game.Glass).Saying(Voices.PourItIn);
        await Plop(jug, Game.Glass);
        Game.Guest.Sleep();
        Game.Pipkin.Cheer(3);
        jug.Leave();
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])       // it was
        {
            // Takes back the turn that has built up in LeanOver.
            friend.TurnTo(0, 0.3f, ease: Ease.Back);
            Alongside(Game.Splash(friend));
        }
    }

    /// <summary>It is too thick to run. Tipped, and tipped further, and further: nothing. Then all of it at once.</summary>
    async Task Plop(Vessel jug, Vessel glass)
    {
        var (side, colour) = (glass.SideOf(jug), Game.Fruit.Colour);
        var spout = jug.Spout(-side);
        foreach (var tilt in (int[])[45, 70, 95])
        {
            await jug.Reach(glass.Lip, spout, side * tilt, 0.25f);
            Play(Effects.KnockOnce);
            LeanOver();
            await jug.Shake(16, 0.4f);
        }
        // It starts at the spout at 0.3 of its size, and swells there before it falls.
        var lump = new Image(Game, Game.Fruit.Lump, width: 0.75f * glass.Surface, order: Layers.Controls - 2);
        (lump.Position, lump.Scale) = (jug.ToScene(spout), new(0.3f));
        Play(Effects.Squeak, speed: 0.5f);
        await lump.ScaleTo(new Vector2(0.8f, 1.1f), 0.5f, ease: Ease.In);
        jug.RunOut(-side, 0.3f);
        await lump.MoveToPlace(glass.ToScene(glass.Middle - new Vector2(0, 0.3f * glass.Width)), 0.16f, ease: Ease.In);
        lump.Remove();
        Play(Effects.ButterPlop, speed: 0.7f);
        Play(Effects.Splash);
        glass.Squash(0.35f, 0.7f);
        await glass.Fill(colour).Rise(0.15f);
    }

    /// <summary>Is it coming?</summary>
    void LeanOver()
    {
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest])
        {
            // The sign points towards the glass, so friends on either side lean inwards.
            var side = MathF.Sign(Game.Glass.Place.X - friend.Place.X);
            // This adds to the present turn: three tilts make 5, 10, then 15 degrees. The slide
            // below starts from Rest.X instead, so it doesn't add up in that way.
            friend.TurnTo(friend.Turn - 5 * side, 0.3f);
            friend.SlideTo(friend.Rest.X + 22 * side, 0.3f);
        }
    }
}
