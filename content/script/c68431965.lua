-- Comet That Sheds Its Tail
local s = GetID()

local summon = aux.MaterialSummon{kind = REASON_SYNCHRO, with = Effect.GetHandler}

function s.isSmall(m) return m:IsMonster() and m:IsLevelBelow(6) end

function s.shed(e, p)
  local sent = aux.SendFromDeck(p, s.isSmall)
  if sent and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_ADD_LEVEL, -sent:GetLevel(), RESET_LEAVE) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO), count = 1, key = 1, operation = s.shed,
  }, aux.SendsFromDeck(s.isSmall)))
  c:RegisterEffect(Effect.Quick{
    desc = 1, count = 1, key = 2, category = CATEGORY_SPECIAL_SUMMON, condition = aux.InTheirMainPhase, possible = summon.can,
    operation = summon.act,
  })
end
