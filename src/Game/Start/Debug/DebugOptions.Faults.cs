using System.ComponentModel.DataAnnotations;
using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game;

/// <summary>What can go wrong between the game and the online services.</summary>
partial class DebugOptions
{
    const string Faults = "Faults";

    /// <summary>No request comes through.</summary>
    [Display(GroupName = Faults)]
    public bool Outage
    {
        get => Cloud?.Faults.Outage ?? false;
        set => Cloud?.Faults.Outage = value;
    }

    [Display(GroupName = Faults), Range(0f, 60)]
    public float SecondsToAnswer
    {
        get => (float)(Cloud?.Faults.Delay.TotalSeconds ?? 0);
        set => Cloud?.Faults.Delay = TimeSpan.FromSeconds(value);
    }

    [Display(GroupName = Faults)]
    public void LoseNextRequest() => Cloud?.Faults.Add(Fault.LostRequest);

    [Display(GroupName = Faults)]
    public void LoseNextReply() => Cloud?.Faults.Add(Fault.LostReply);

    [Display(GroupName = Faults)]
    public void RefuseNextTime() => Cloud?.Faults.Add(Fault.RefusedTime);

    [Display(GroupName = Faults)]
    public void FailNextRequest() => Cloud?.Faults.Add(Fault.Error("Lambda:Unhandled", "Test failure"));

    /// <summary>As if the player's account were gone: the game starts over.</summary>
    [Display(GroupName = Faults)]
    public Task Desynchronize() => Backend.MockDesync("Test");

    /// <summary>The online services; none while they still start.</summary>
    static Cloud? Cloud => LocalServices.Instance.Cloud is { IsCompletedSuccessfully: true } start ? start.Result : null;
}
