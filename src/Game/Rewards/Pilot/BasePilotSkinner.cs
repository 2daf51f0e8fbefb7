using R3;

namespace Dunetrekka.Game;

/// <summary>Dresses a pilot. He wears what the player's pilot wears until somebody else chooses for him.</summary>
public abstract class BasePilotSkinner : Component
{
    IDisposable? subscription;
    bool hasCustomSkinUpdate;

    /// <summary>Whether he wears the small things that some skins add, such as a feather.</summary>
    protected abstract bool ShowSkinDetails { get; }

    /// <summary>From now on he wears only what he is given.</summary>
    public void DisableAutoSkinUpdate()
    {
        hasCustomSkinUpdate = true;
        subscription?.Dispose();
    }

    public void UpdateSkin(IEnumerable<string> ids)
    {
        foreach (var id in ids) ApplySkin(SkinsManager.Instance.GetGameItemByID(id));
    }

    public void ApplySkin(RoverPilotSkinDataItem skin)
    {
        foreach (var part in skin.GetSkinPartDataItem())
        {
            RemoveDetail(part.SkinPart);
            if (part.Model is { } picture) Dress(part.SkinPart, picture);
        }
        if (ShowSkinDetails) ApplyDetails(skin);
    }

    /// <summary>What holds the picture of a part of the body, if he has that.</summary>
    public abstract SceneObject? GetPartTransform(SkinPartElement part);

    /// <summary>Each detail takes the place of the one that its part of the body has.</summary>
    protected abstract void ApplyDetails(RoverPilotSkinDataItem skin);

    protected abstract void RemoveDetail(SkinPartElement part);

    protected abstract void SetArmSR(Sprite sprite);
    protected abstract void SetAssSR(Sprite sprite);
    protected abstract void SetBackArmSR(Sprite sprite);
    protected abstract void SetBackFootSR(Sprite sprite);
    protected abstract void SetBackForearmSR(Sprite sprite);
    protected abstract void SetBackLegSR(Sprite sprite);
    protected abstract void SetBellySR(Sprite sprite);
    protected abstract void SetFootSR(Sprite sprite);
    protected abstract void SetForeArmSR(Sprite sprite);
    protected abstract void SetHeadSR(Sprite sprite);
    protected abstract void SetLegSR(Sprite sprite);
    protected abstract void SetNeckSR(Sprite sprite);
    protected abstract void SetTorsoSR(Sprite sprite);

    protected void Dress(SkinPartElement part, Sprite picture)
    {
        switch (part)
        {
            case SkinPartElement.Arm: SetArmSR(picture); break;
            case SkinPartElement.Ass: SetAssSR(picture); break;
            case SkinPartElement.BackArm: SetBackArmSR(picture); break;
            case SkinPartElement.BackFoot: SetBackFootSR(picture); break;
            case SkinPartElement.BackForearm: SetBackForearmSR(picture); break;
            case SkinPartElement.BackLeg: SetBackLegSR(picture); break;
            case SkinPartElement.Belly: SetBellySR(picture); break;
            case SkinPartElement.Foot: SetFootSR(picture); break;
            case SkinPartElement.ForeArm: SetForeArmSR(picture); break;
            case SkinPartElement.Head: SetHeadSR(picture); break;
            case SkinPartElement.Leg: SetLegSR(picture); break;
            case SkinPartElement.Neck: SetNeckSR(picture); break;
            case SkinPartElement.Torso: SetTorsoSR(picture); break;
        }
    }

    /// <summary>The name of a part of the body in the pilot's description and drawings.</summary>
    protected static string NameOf(SkinPartElement part) => part switch
    {
        SkinPartElement.Ass => "hips",
        SkinPartElement.BackArm => "back_arm",
        SkinPartElement.BackFoot => "back_foot",
        SkinPartElement.BackForearm => "back_forearm",
        SkinPartElement.BackLeg => "back_leg",
        _ => part.ToString().ToLowerInvariant(),
    };

    protected override void OnEnabled()
    {
        if (!hasCustomSkinUpdate)
            subscription = CoreData.BasicUserProgress?.PilotSkin.Subscribe(outfit => UpdateSkin(outfit.Values));
    }

    protected override void OnDisabled() => subscription?.Dispose();
}
