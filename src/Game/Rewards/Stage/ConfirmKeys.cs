using R3;

namespace Dunetrekka.Game;

/// <summary>Space and Enter in place of a click on its object; they count only while a click would reach it too.</summary>
sealed class ConfirmKeys : Component, IUpdate
{
    readonly Subject<Unit> presses = new();

    public Observable<Unit> Presses => presses;

    public void Update()
    {
        if ((App.Input.WentDown(Key.Space) || App.Input.WentDown(Key.Enter)) && Object.IsInReach()) presses.OnNext(default);
    }
}
