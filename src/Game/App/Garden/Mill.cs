namespace Pipkin;

/// <summary>The windmill on the hill. It is where its hub is.</summary>
sealed class Mill : Toy
{
    const float Breeze = 22, Gust = 900;
    readonly Image sails;
    float speed = Breeze;

    public Mill(FrontGarden garden, float x, float y) : base(garden, x, y)
    {
        _ = new Image(this, Art.Garden.Mill, 0, -35, 72);
        sails = new(this, Art.Garden.Sails, width: 178) { Turn = -20 };
    }

    public override async Task Answer()
    {
        speed = Gust;
        Play(Effects.WhooshIn);
        await After(0.8f);
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Breeze, Ease.Follow(seconds));
        sails.Turn -= speed * seconds;
    }
}
