namespace Dunetrekka.Game;

readonly record struct TimerItemStruct(Action? TimeIsOver, DateTime AlarmTime);
