-- Cuckoo in the Vestry
local s = GetID()

function s.isCrowdedOut(m) return m:IsLocation(LOCATION_EXTRA) and not (m:IsType(TYPE_LINK) and m:GetLink() <= 2) end

function s.moveIn(e, p)
  if e:IsRelated(e:GetHandler()) then Duel.SpecialSummon(e:GetHandler(), 1 - p, POS_FACEUP_DEFENSE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {1, 0}, filter = s.isCrowdedOut, condition = function() return c:IsSpecialSummoned() end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_ITSELF,
    condition = function(_, p) return c:IsReason(REASON_LINK) and c:IsPreviousControler(p) end,
    possible = function(_, p) return aux.HasZone(nil, 1 - p) and not c:IsSummonForbidden() end, operation = s.moveIn,
  })
end
