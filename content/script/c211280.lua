-- Thornwick Topiary Bear
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionSetCard(0x1D4) and m:IsMonster() end, function(m) return m:IsFusionRace(RACE_PLANT) end)
  c:EnableReviveLimit()
  aux.AddGuard(c, function(m) return m:IsFaceup() and m:IsSetCard(0x1D4) end)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, must = true, condition = aux.WasSummonedBy(REASON_FUSION),
    operation = function(_, p) for m in Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Each() do m:AddCounter(0x11D4, 1) end end,
  })
end
