using System.ComponentModel;
using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game.Tests.Start.Debug;

sealed class SampleOptions : INotifyPropertyChanged
{
    public event PropertyChangedEventHandler? PropertyChanged;

    public static int NotListed { get; set; }

    public bool Lights { get; set; }

    [Display(GroupName = "Engine", Order = 2), Range(0.5, 3)]
    public float Power { get; set; } = 1;

    [Display(GroupName = "Engine", Order = 2)]
    public int Wheels { get; set; } = 4;

    [Display(GroupName = "engine room", Name = "Colour")]
    public LightColor Paint { get; set; }

    [Display(GroupName = "Engine", Order = 1)]
    public string State { get; private set; } = "cold";

    [Display(GroupName = "Engine", Order = 2, Name = "Start!")]
    public void Start()
    {
        State = "warm";
        PropertyChanged?.Invoke(this, new(nameof(State)));
    }

    public void NotListedEither(int amount) => NotListed = amount;
}
