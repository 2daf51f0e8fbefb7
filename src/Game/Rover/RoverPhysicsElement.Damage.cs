namespace Dunetrekka.Game;

/// <summary>How a part is hurt and what is left of it.</summary>
partial class RoverPhysicsElement
{
    const float SmallestDamage = 0.9f;

    /// <summary>Debris is light, so it hurts less.</summary>
    const float DebrisShare = 0.15f;

    static readonly PerRun<bool> isIndestructible = new(false);

    /// <summary>Lets nothing break, to try things out.</summary>
    public static bool IsIndestructible { get => isIndestructible.Value; set => isIndestructible.Value = value; }

    public AudioClipsEnum OnPartBreakingAudioEffect => Blueprint.BreakingClip;

    public AudioClipsEnum OnJointBreakingAudioEffect => Blueprint.DisconnectingClip;

    public void BringDamageToPart(float magnitude)
    {
        if (magnitude < 0) App.Log.Error("RoverPhysicsElement.BringDamageToPart: damage value is less than zero.");
        if (magnitude < SmallestDamage || ElementState == ElementStates.Broken) return;

        var amount = (int)MathF.Ceiling(MathF.Min(health.Value, magnitude));
        health.Value -= amount;
        Damaged?.Invoke(this, amount);
        if (health.Value <= 0) MakePartBroken();
    }

    public void BringAcidDamage(float damage)
    {
        if (ElementState != ElementStates.Enabled) return;
        RoverBlackBox.Instance?.Notice(FailCause.Acid);
        BringDamageToPart(damage);
        PartWasAcidHitted?.Invoke(this, HPPercent);
    }

    public void OnAcidEnter() => PartWasAcidEnter?.Invoke(this);

    public void OnAcidExit() => PartWasAcidExit?.Invoke(this);

    /// <summary>Takes a part that lost its way to the cockpit out of the rover.</summary>
    public void MakePartDisabled(bool withEffects = true)
    {
        if (withEffects && ElementState != ElementStates.Disabled)
        {
            var isBroken = ElementState == ElementStates.Broken;
            VibrationManager.Instance.Vibrate(isBroken ? VibrationTypes.HeavyImpact : VibrationTypes.MediumImpact);
            AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, isBroken ? OnPartBreakingAudioEffect : OnJointBreakingAudioEffect);
        }
        LeaveRover(ElementStates.Disabled, LayerPresets.DisabledRoverPhysicParts);
        PartWasDisabled?.Invoke(this);
        if (RoverPartsManager.IsPackage(part)) MissingCargoOrPackage();
    }

    /// <summary>Ends the race for want of this part.</summary>
    public void MissingCargoOrPackage() =>
        GameModeManager.Instance.SetGameState(GameModeState.FAIL_NEXT_FRAME, new FailStateContext(RaceEndReason.MissingCargoOrPackage));

    /// <param name="speed">Metres a second with which it counts.</param>
    internal void TakeHit(Contact contact, float speed)
    {
        var other = contact.OtherObject;
        if (RoverBlackBox.Instance is not { } blackBox || IsIndestructible || ElementState == ElementStates.Broken) return;
        if (other.IsTrackDecor() || other.IsPhysicPart()) return;
        if (part.PartCategory == RoverPartCategories.Wheel && other.IsTerrain()) return;

        CollisionEntered?.Invoke(contact);
        var magnitude = speed * (other.IsDisabledOrBrokenPart() ? DebrisShare : other.Get<IObstacle>()?.Hardness ?? 1);
        if (magnitude < health.Value)
            blackBox.AudioController.PlayPartHitEffect(SpecialAudioFX.PartGroundHit, contact.Other, contact.RelativeVelocity, contact[0].Position);
        if (magnitude >= SmallestDamage) blackBox.Notice(contact);
        BringDamageToPart(magnitude);
    }

    void IContactListener.OnContactBegan(Contact contact) => TakeHit(contact, contact.RelativeVelocity.Length());

    /// <summary>Leaves a piece behind that came off the part, which has nothing to do with what happens to it from now on.</summary>
    internal void Drop(SceneObject piece) => piece.SetParent(Object.Parent);

    /// <summary>Tears the part off as broken, but in one piece.</summary>
    internal void BreakLoose()
    {
        CutLinks();
        LeaveRover(ElementStates.Broken, LayerPresets.BrokenRoverPhysicParts);
        PartWasBroken?.Invoke(this);
    }

    void MakePartBroken()
    {
        BreakLoose();
        AudioManager.Instance.PlayAudioEffect(AudioClipTypes.Sfx, OnPartBreakingAudioEffect);
        Shards.Scatter(this);
        FallApart();
        if (RoverPartsManager.IsPackage(part)) MissingCargoOrPackage();
    }

    void FallApart()
    {
        PartRigidbody2D.Simulated = false;
        foreach (var joint in joints.Values) joint.Enabled = false;
        // Hubs and arms would fall through the ground, and a cushion would lie there unseen.
        foreach (var (name, body) in Blueprint.Bodies)
            if (name != PartBlueprint.MainBody && (body.Shapes.Length == 0 || Blueprint.Pictures.Values.All(picture => picture.On != name)))
                figure.Bodies[name].Active = false;
    }

    void LeaveRover(ElementStates state, int layer)
    {
        // On its new layer a part's own bodies would begin to push each other.
        if (ElementState == ElementStates.Enabled) Object.Add(new PhysicsSelfIgnorableColliders([PartMainCollider, .. PartAdditionalColliders]));
        ElementState = state;
        Object.ChangeLayerRecursive(layer);
    }
}
