using R3;

namespace Dunetrekka.Game;

/// <summary>One step from its start to its end: how it behaves, and all that has to go with it.</summary>
public sealed class TutorialStepContext(TutorialStep step) : IDisposable
{
    readonly CompositeDisposable belongings = [];

    public TutorialStep Step => step;

    public TutorialStep NextStep { get; set; }

    public bool EnableShadow { get; set; } = true;

    /// <summary>Whether the shadow is dark, or catches clicks unseen.</summary>
    public bool EnableBackground { get; set; } = true;

    /// <summary>After a moment a click on the shadow ends the step, and so does the back key.</summary>
    public bool IsShadowInteractable { get; set; }

    public bool IsIgnoreWindowCheckOnNextStep { get; set; }

    /// <summary>Whether the step runs although the player has seen it. It is passed on to the next step.</summary>
    public bool IsIgnoreReplayCheck { get; init; }

    /// <summary>Whether a touch ends the step, or only takes the shadow away.</summary>
    public bool IsEndStepOnClick { get; set; } = true;

    public bool BackButtonHandleWithoutShadowInteractable { get; set; }

    /// <summary>A raised object reports only its first touch.</summary>
    public bool RemoveListenersOnClick { get; set; }

    /// <summary>Whether an item of the part lists reports the press too, and not only the tap.</summary>
    public bool OnPointerDownEnd { get; set; }

    /// <summary>Raised objects that report nothing.</summary>
    public List<SceneObject> HighlightOnly { get; } = [];

    /// <summary>Raised objects that pulse.</summary>
    public List<SceneObject> EnableAnimationOnThisObjects { get; } = [];

    /// <summary>The step's bubbles.</summary>
    public SceneObject? PreviewObject { get; set; }

    public List<TutorialClickableElement> ClickableElementList { get; } = [];

    /// <summary>What the step can't go on without.</summary>
    internal List<SceneObject> Targets { get; } = [];

    public void Dispose() => belongings.Dispose();

    /// <summary>Happens however the step ends.</summary>
    internal void AtEnd(Action undo) => belongings.Add(Disposable.Create(undo));
}
