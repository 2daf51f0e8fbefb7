namespace Dunetrekka.Game;

/// <summary>Lets swarms of icons fly, mostly to the counters of the top bar. <see cref="UIFxConfigStorage"/> tells how.</summary>
public sealed class UIFxManager : MBSingleton<UIFxManager>
{
    Rect effects = null!;

    public UIPool Pool { get; } = new();

    /// <summary>Whether the icons lie behind the windows.</summary>
    public bool EffectsUnderGUI
    {
        set
        {
            var ui = UIManager.Instance;
            effects.Object.SetParent((value ? ui.EffectsUnderWindowsLayer : ui.EffectsLayer).Object, keepPlace: false);
        }
    }

    /// <summary>Prepares a flight. Nothing flies until it is played.</summary>
    public UIFxSequence GetSequence(UIFxSequenceConfig config) => new(this, config);

    protected override void OnCreated()
    {
        effects = UIManager.Instance.EffectsLayer.AddRect("Flights").Stretch();
        Pool.AddPool(effects.AddPrototype(at => at.AddRect("Flight").Object.Add(new UIFxComponent(Pool))));
        Pool.AddPool(effects.AddPrototype(UIFxParticleEntity.Make));
    }

    protected override void OnDestroyed()
    {
        effects.Object.DestroyNow();
        base.OnDestroyed();
    }
}
