namespace Dunetrekka.Engine;

/// <summary>What can be set on every tween right after its making, in one chain.</summary>
public static class TweenSettings
{
    extension<T>(T tween) where T : Tween
    {
        public T Eased(Ease ease)
        {
            tween.Ease = ease;
            return tween;
        }

        /// <summary>Waits before the start; in a sequence the step starts that much later.</summary>
        public T Delayed(float seconds)
        {
            tween.Delay = seconds;
            return tween;
        }

        /// <summary>Runs several times, each time from the start or, as a yoyo, there and back; endlessly with −1.</summary>
        public T Looped(int times = -1, bool yoyo = false)
        {
            tween.Loops = times;
            tween.IsYoyo = yoyo;
            return tween;
        }

        /// <summary>Goes on while the game is paused.</summary>
        public T InRealTime(bool real = true)
        {
            tween.Pace = real ? Pace.Real : Pace.Game;
            return tween;
        }

        /// <summary>Moves with the physics steps instead of the frames.</summary>
        public T InPhysicsSteps()
        {
            tween.Pace = Pace.Physics;
            return tween;
        }

        /// <summary>Pauses at its end instead of being killed, so that it can be restarted.</summary>
        public T Surviving()
        {
            tween.Survives = true;
            return tween;
        }

        /// <summary>Ends without further calls when the component or object is destroyed.</summary>
        public T BoundTo(IMortal owner)
        {
            tween.Owner = owner;
            return tween;
        }

        /// <summary>Called whenever it sets off from its start, before its start values are read.</summary>
        public T OnStart(Action call)
        {
            tween.Started += call;
            return tween;
        }

        public T OnUpdate(Action call)
        {
            tween.Updated += call;
            return tween;
        }

        /// <summary>Called at the end of each loop.</summary>
        public T OnStepComplete(Action call)
        {
            tween.StepCompleted += call;
            return tween;
        }

        public T OnComplete(Action call)
        {
            tween.Completed += call;
            return tween;
        }

        /// <summary>Called when it is over for good, completed or not.</summary>
        public T OnKill(Action call)
        {
            tween.Killed += call;
            return tween;
        }

        /// <summary>Called when it is paused, also at the end of a surviving tween.</summary>
        public T OnPause(Action call)
        {
            tween.Paused += call;
            return tween;
        }
    }
}
