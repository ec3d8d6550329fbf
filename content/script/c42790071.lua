-- Spindrel Changeling
local s, id = GetID()

function s.isKin(m) return m:IsSetCard(0x103) and not m:IsCode(id) end

function s.isStranger(m) return not m:IsSetCard(0x103) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_EFFECT_RESOLVED, range = LOCATION_HAND, filter = function(card, _, p) return card:IsTrap() and card:IsControler(p) end,
    desc = 0, count = 1, key = 1,
  }, aux.SummonsItself()))
  local call = aux.Summons(s.isKin, LOCATION_DECK, POS_FACEUP_DEFENSE)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, desc = 1, count = 1, key = 2,
    operation = function(e, p)
      call.operation(e, p)
      aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, s.isStranger)
    end,
  }, call))
end
