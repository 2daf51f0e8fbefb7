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
        if (!ShowSkinDetails) return;
        foreach (var detail in skin.GetSkinPartDetailItem())
        {
            RemoveDetail(detail.SkinPart);
            AddDetail(detail);
        }
    }

    protected abstract void Dress(SkinPartElement part, Sprite picture);

    protected abstract void AddDetail(RoverPilotSkinPartDetailDataItem detail);

    protected abstract void RemoveDetail(SkinPartElement part);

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
