using System.Numerics;

namespace Dunetrekka.Game;

public sealed partial class UITip
{
    public sealed record TipOptions
    {
        public string? HeaderText { get; init; }

        public string? BodyText { get; init; }

        public TipAnchor TipAnchor { get; init; } = TipAnchor.Up;

        /// <summary>The point on the screen that the arrow touches.</summary>
        public Vector2 Position { get; init; }

        /// <summary>Tells where <see cref="Position"/> is now. Without it the tip keeps to what lay there at the request.</summary>
        public Func<Vector2>? Follow { get; init; }

        /// <summary>The object whose child the bubble becomes, and at whose pivot it points.</summary>
        public SceneObject? ParentTransform { get; init; }

        public bool SkipOpenAnimation { get; init; }

        /// <summary>The bubble catches clicks, and closes at one.</summary>
        public bool IsBlockingRaycast { get; init; }

        /// <summary>The tip closes at the next press anywhere, which still reaches what was pressed.</summary>
        public bool IsFullscreenTransparentButton { get; init; }

        /// <summary>A note for the caller; the tip does not read it.</summary>
        public Button? IgnoreButton { get; init; }

        public int? BodyWidth { get; init; }

        public int? BodyHeight { get; init; }

        /// <summary>Where header and body lie in their room; see <see cref="At"/>.</summary>
        public Vector2 TextAlignmentOptions { get; init; } = At.Center;

        public Action<UITipEntity>? TipStateChanged { get; init; }

        public Action? TipClicked { get; init; }
    }
}
