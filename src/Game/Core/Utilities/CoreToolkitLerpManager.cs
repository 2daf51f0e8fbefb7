namespace Dunetrekka.Game;

public sealed class CoreToolkitLerpManager : MBSingletonDD<CoreToolkitLerpManager>, IUpdate
{
    readonly List<CoreToolkitLerp> tasksList = [];

    public override int Order => UpdateOrder.CoreToolkitLerpManager;

    public void Update()
    {
        for (var i = 0; i < tasksList.Count; i++) tasksList[i].Advance();
        tasksList.RemoveAll(static lerp => lerp.IsOver);
    }

    internal void Add(CoreToolkitLerp lerp) => tasksList.Add(lerp);
}
