namespace Dunetrekka.Game;

/// <summary>Keeps a body's gravity for it, for as long as any of its colliders is in any zone.</summary>
sealed class Weightlessness(Body body) : Component
{
    int holds;
    float gravityScale;

    public static Weightlessness Hold(Body body) => (body.Get<Weightlessness>() ?? body.Object.Add(new Weightlessness(body))).Hold();

    public void Release()
    {
        if (--holds == 0 && body.IsAlive()) body.GravityScale = gravityScale;
    }

    Weightlessness Hold()
    {
        if (holds++ == 0)
        {
            gravityScale = body.GravityScale;
            body.GravityScale = 0;
        }
        return this;
    }
}
