namespace Dunetrekka.Game;

/// <summary>A warning sign.</summary>
public sealed class TooltipObst(Warning warning) : LightableObst
{
    SceneObject signObj = null!;

    public void Show() => signObj.Active = true;

    public void Hide() => signObj.Active = false;

    public override void SetDefaultState()
    {
        Show();
        base.SetDefaultState();
    }

    protected override void OnCreated() => signObj = KeepBright(Object.AddWorldPicture($"signs#{warning.ToString().ToLowerInvariant()}")).Object;
}

/// <summary>What a sign shows.</summary>
public enum Warning
{
    Jump,
    Deep,
    Stones,
    Low,
    Bumps,
    Geyser,
    Push,
    Ram,
    Steps,
    Brittle,
    Climb,
    Descent,
    Danger,
}
