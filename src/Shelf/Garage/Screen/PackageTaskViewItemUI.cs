namespace Dunetrekka.Game;

/// <summary>The picture of a package, once the player may know of it.</summary>
public sealed class PackageTaskViewItemUI(Image packageIcon) : Component
{
    public void SetData(string partId, bool isUnlocked)
    {
        packageIcon.Enabled = isUnlocked;
        if (isUnlocked) packageIcon.Sprite = RoverPartsManager.Instance.GetGameItemByID(partId).IconModelElement;
    }
}
