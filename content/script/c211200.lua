-- The Maze after Midnight
local s, id = GetID()

function s.prick(_, p)
  local tallest = Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Highest(Card.GetAttack)
  if #tallest > 1 then tallest = Duel.SelectFrom(p, tallest, 1, 1, aux.Stringid(id, 0)) end
  if #tallest > 0 then tallest:First():AddCounter(0x11D4, 1) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  for _, code in ipairs {EFFECT_ADD_ATTACK, EFFECT_ADD_DEFENSE} do
    c:RegisterEffect(Effect.Continuous{code = code, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function(m) return m:IsRace(RACE_PLANT) end, value = 200})
  end
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE, must = true, condition = aux.TheirPhase(PHASE_STANDBY),
    possible = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE), operation = s.prick,
  })
end
