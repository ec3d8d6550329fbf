-- Relief Service
local s = GetID()

function s.inBattlePhase() return Duel.GetPhase() >= PHASE_BATTLE_START and Duel.GetPhase() <= PHASE_BATTLE end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = s.inBattlePhase, times = TIMING_ATTACK | TIMING_BATTLE_PHASE_ENDS,
  }, aux.Revives(function(m) return m:IsRace(RACE_MACHINE) end)))
end
