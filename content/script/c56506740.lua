-- Deepseam Shaft
local s, id = GetID()

function s.isFound(card) return card:IsSetCard(0x2B2) and not card:IsCode(id) end

function s.isSleeper(m) return m:IsSetCard(0x2B2) and m:IsType(TYPE_NORMAL) end

function s.isHushed(m) return m:IsLocation(LOCATION_MZONE) and m:IsSummonType(REASON_SP_SUMMON) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({desc = 0, count = 1, key = 1, possible = aux.TRUE}, aux.Searches(s.isFound)))
  local wake = aux.Summons(s.isSleeper, LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE, POS_FACEUP_DEFENSE)
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 2,
    operation = function(e, p)
      wake.operation(e, p)
      aux.Forbid(p, EFFECT_CANNOT_ACTIVATE, s.isHushed)
    end,
  }, wake))
end
