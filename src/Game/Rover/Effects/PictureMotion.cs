using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>
/// Composes how a part's picture moves about its place. Each cause, such as a hit or a running engine, has an offset of its own;
/// nothing else may set the picture's position.
/// </summary>
public sealed class PictureMotion : Component
{
    readonly List<Cause> causes = [];
    Vector2 place;

    public static Cause AddCause(SpriteRenderer picture)
    {
        var motion = picture.Object.GetOrAdd<PictureMotion>();
        var cause = new Cause(motion);
        motion.causes.Add(cause);
        return cause;
    }

    protected override void OnCreated() => place = Object.LocalPosition;

    void Compose()
    {
        var sum = place;
        foreach (var cause in causes) sum += cause.Offset;
        Object.LocalPosition = sum;
    }

    public sealed class Cause(PictureMotion motion)
    {
        public Vector2 Offset
        {
            get;
            set
            {
                if (value == field) return;
                field = value;
                motion.Compose();
            }
        }
    }
}
