using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How a swarm of icons appears, flies and vanishes. Positions are points on the screen; all lengths are canvas units.</summary>
public readonly record struct UIFxSequenceConfig
{
    /// <summary>The picture of the icons; nothing flies without one.</summary>
    public Sprite? ParticleSprite { get; init; }

    public Sprite? ParticleBackSprite { get; init; }
    public bool FlipSprite { get; init; }
    public float SpriteRotation { get; init; }

    /// <summary>Zero keeps the size of the sprite, also in flight.</summary>
    public Vector2 ParticleSize { get; init; }

    public Vector2? ParticleEndSize { get; init; }
    public Vector2 ParticleBackSize { get; init; }

    /// <summary>Stretches the sprite to the size.</summary>
    public bool IgnoreRatio { get; init; }

    /// <summary>The least and the most that an icon waits.</summary>
    public Vector2 SpawnDelay { get; init; }
    public float SpawnDuration { get; init; }
    public FxSpawnPattern SpawnPattern { get; init; }
    public float MaxSpawnRadius { get; init; }
    public float MinSpawnRadius { get; init; }

    /// <summary>How opaque icons are that wait to fade in.</summary>
    public float SpawnAlpha { get; init; }

    /// <summary>Changes nothing in the picture.</summary>
    public Vector2 SpawnScale { get; init; }

    public Vector2 SpawnPosition { get; init; }

    /// <summary>No more than <see cref="UIFxComponent.MostIcons"/> are shown.</summary>
    public int ParticleAmount { get; init; }

    /// <summary>Whether what is picked up in a race spreads in a ring, instead of moving by <see cref="SpawnMovingCoeff"/>.</summary>
    public bool IsCircleRadiusSpawnAnimation { get; init; }

    /// <summary>In which size what is picked up in a race appears.</summary>
    public Vector2 ItemSize { get; init; }

    /// <summary>Changes nothing in the picture.</summary>
    public float SpawnRadius { get; init; }

    public Vector2 SpawnMovingCoeff { get; init; }
    public Ease SpawnEase { get; init; }
    public Vector2 FlyDelay { get; init; }
    public float FlyDuration { get; init; }
    public Ease FlyEase { get; init; }
    public Vector2 FinishPosition { get; init; }

    /// <summary>Finds what lies at the finish. When that moves meanwhile, the finish moves along.</summary>
    public Func<Rect?>? FinishTarget { get; init; }

    public UIFxConfigStorage.UIFxConfigPrefabType ConfigType { get; init; }
    public float DespawnDuration { get; init; }

    /// <summary>Run once each, whatever happens: the first when the first icon lands, and so on. Playing empties the list.</summary>
    public List<Action>? ParticlesCallback { get; init; }

    /// <summary>Runs last, also when nothing flies or the flight is cut off.</summary>
    public Action? CompleteCallback { get; init; }

    public bool IsSpawnScale => (SpawnPattern & FxSpawnPattern.Scale) != 0;
    public bool IsSpawnAlpha => (SpawnPattern & FxSpawnPattern.Alpha) != 0;
    public bool IsSpawnRadius => (SpawnPattern & FxSpawnPattern.Radius) != 0;

    /// <summary>What the icons of the race results do when they appear.</summary>
    [Flags]
    public enum FxSpawnPattern { None = 0, Scale = 2, Alpha = 4, Radius = 8 }
}
