namespace Dunetrekka.Game;

/// <summary>A sweet that rocks as it hops. It grants nothing, and is no part of a track's currency.</summary>
public sealed class HalloweenCandyLootObst : CurrencyLootObst
{
    const float RestTurn = 60;

    static readonly string[] VisualVariants = ["candies#toffee", "candies#corn", "candies#lolly"];
    static readonly float[] Turns = [52.5f, 45, 37.5f, 30, 37.5f, 45, 52.5f, RestTurn];

    /// <summary>It has no number, so it isn't gone with a coin that was collected.</summary>
    public HalloweenCandyLootObst() : base(VisualVariants[0]) => Index = -1;

    public override Type ClassType => typeof(HalloweenCandyLootObst);

    public override void SetDefaultState()
    {
        MainSpriteRenderer!.Sprite = WorldPictures.Sprite(VisualVariants[App.Random.Next(VisualVariants.Length)]);
        VisualModel.LocalRotation = RestTurn;
        base.SetDefaultState();
    }

    public override Sequence GetIdleAnimation()
    {
        var legs = new Sequence();
        foreach (var (leg, turn) in Turns.Index())
            legs.Append(VisualModel.TweenLocalPositionY(leg % 2 == 0 ? IdleJumpHigh : 0, IdleJumpTime / 2))
                .Join(VisualModel.TweenRotation(turn, IdleJumpTime / 2));
        return legs.Looped();
    }
}
