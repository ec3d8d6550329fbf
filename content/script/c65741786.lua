-- Courier between Two Fields
local s = GetID()

local summon = aux.MaterialSummon{kind = REASON_LINK, with = Effect.GetHandler}

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return not m:IsType(TYPE_LINK) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    times = TIMING_MAIN_PHASE_ENDS | TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED, condition = aux.InTheirMainPhase,
    possible = summon.can, operation = summon.act,
  })
end
